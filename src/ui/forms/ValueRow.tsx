import type { ReactNode } from 'react'
import { AssetImage } from '../controls/AssetImage'
import { PressFade } from '../controls/PressFade'
import { dismissKeyboard } from './keyboard'
import styles from './ValueRow.module.css'

interface ValueRowProps {
  title: string
  value?: string
  trailing?: ReactNode
  onTap?: () => void
}

/** A plain row of a settings page: a title, its value at the right, and an arrow where a tap leads on. */
export function ValueRow({ title, value, trailing, onTap }: ValueRowProps) {
  const press = () => {
    dismissKeyboard()
    onTap?.()
  }
  return (
    <PressFade className={styles.row} holdsButtons={!!trailing || !onTap} pressedOpacity={onTap ? undefined : 1} onPressed={onTap && press}>
      <span className={styles.title}>{title}</span>
      <span className={styles.value}>{value}</span>
      {trailing}
      {onTap && <AssetImage className={styles.arrow} name="assets/images/common/small_arrow_right.png" size={12} tint="text" />}
    </PressFade>
  )
}
