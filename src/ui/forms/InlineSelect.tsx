import { type KeyboardEvent, useContext, useId, useState } from 'react'
import { AssetImage } from '../controls/AssetImage'
import { PressFade } from '../controls/PressFade'
import { useSmoothHeight } from '../controls/useSmoothHeight'
import { FieldName } from './fieldName'
import styles from './InlineSelect.module.css'

interface InlineSelectProps<T> {
  value?: T
  options: readonly T[]
  labelOf: (option: T) => string | undefined
  /** Shown while there is no choice. */
  placeholder: string
  onChanged: (option: T) => void
  maxListHeight?: number
}

/** One value from a short list, which unfolds inside the box itself. */
export function InlineSelect<T>({ value, options, labelOf, placeholder, onChanged, maxListHeight = 200 }: InlineSelectProps<T>) {
  const [expanded, setExpanded] = useState(false)
  const { box, beforeChange } = useSmoothHeight({ easing: 'linear' })
  const title = useContext(FieldName)
  const list = useId()
  const toggle = () => {
    beforeChange()
    setExpanded(!expanded)
  }
  const choose = (option: T) => {
    onChanged(option)
    toggle()
    header()?.focus({ preventScroll: true })
  }
  const header = () => box.current?.querySelector<HTMLElement>('[aria-expanded]')
  const foldByKey = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || !expanded) return
    event.stopPropagation()
    toggle()
    header()?.focus({ preventScroll: true })
  }
  const shown = value === undefined ? placeholder : (labelOf(value) ?? placeholder)
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: only the Escape key of the buttons inside
    <div ref={box} className={styles.box} onKeyDown={foldByKey}>
      <PressFade
        className={`${styles.row} ${value === undefined ? styles.empty : ''}`}
        label={title && `${title}: ${shown}`}
        aria-expanded={expanded}
        aria-controls={list}
        onPressed={toggle}
      >
        <span className={styles.label}>{shown}</span>
        <span className={`${styles.arrow} ${expanded ? '' : styles.down}`}>
          <AssetImage name="assets/images/common/arrow_drop_up_rounded.png" size={16} />
        </span>
      </PressFade>
      <div id={list} className={styles.list} style={{ maxHeight: maxListHeight }} hidden={!expanded}>
        {options
          .filter((option) => option !== value)
          .map((option) => (
            <PressFade key={labelOf(option) ?? ''} className={styles.row} onPressed={() => choose(option)}>
              <span className={styles.label}>{labelOf(option) ?? placeholder}</span>
            </PressFade>
          ))}
      </div>
    </div>
  )
}
