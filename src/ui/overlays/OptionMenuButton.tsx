import { observer } from 'mobx-react-lite'
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { AssetImage } from '../controls/AssetImage'
import { PressFade } from '../controls/PressFade'
import styles from './OptionMenuButton.module.css'
import { type Describe, lookOf } from './options'
import { placeUnderButton } from './placing'
import { openMenu } from './popupMenu'

interface OptionMenuButtonProps<T> {
  options: readonly T[]
  describe: Describe<T>
  /** Marks its entry, and names the button. */
  value?: T
  onSelected: (option: T) => void
  /** Shown in place of the value's name. */
  trigger?: ReactNode
  /** What a screen reader says where the trigger is a picture. */
  label?: string
  className?: string
}

/** Opens a menu under itself; used for filters, sort orders and the like. */
export const OptionMenuButton = observer(function OptionMenuButton<T>(props: OptionMenuButtonProps<T>) {
  const { options, describe, value, trigger, label, className = '' } = props
  const button = useRef<HTMLElement>(null)
  const latest = useRef(props)
  const [open, setOpen] = useState(false)
  useLayoutEffect(() => {
    latest.current = props
  })
  const openOptions = async () => {
    const rows = () =>
      options.map((option) => ({ ...lookOf(option, describe), selected: value === undefined ? undefined : option === value }))
    const anchor = () => button.current?.getBoundingClientRect() ?? new DOMRect()
    setOpen(true)
    const index = await openMenu({ rows, anchor, place: placeUnderButton, compact: true })
    setOpen(false)
    if (index !== undefined) latest.current.onSelected(options[index] as T)
  }
  return (
    <PressFade
      ref={button}
      className={`${styles.button} ${className}`}
      label={label}
      aria-haspopup="menu"
      aria-expanded={open}
      fingerSized
      onPressed={openOptions}
    >
      {trigger ?? (
        <span className={styles.face}>
          <span className={styles.label}>{value === undefined ? '' : lookOf(value, describe).label}</span>
          <AssetImage name="assets/images/common/small_triangle_down.png" size={16} />
        </span>
      )}
    </PressFade>
  )
}) as <T>(props: OptionMenuButtonProps<T>) => ReactNode
