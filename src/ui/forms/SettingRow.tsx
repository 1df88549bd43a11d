import type { ReactNode } from 'react'
import { AssetImage } from '../controls/AssetImage'
import { PressFade } from '../controls/PressFade'
import { TipIcon } from '../overlays/TipIcon'
import styles from './SettingRow.module.css'

interface SettingRowProps {
  title: string
  tip?: string
  /** Words of the tip that stand out. */
  highlights?: readonly string[]
  /** The current value, or a control. */
  children: ReactNode
  /** With it the row opens something. */
  onPressed?: () => void
}

/** A boxed row of a form, for what has a page or a control of its own. */
export function SettingRow({ title, tip, highlights, children, onPressed }: SettingRowProps) {
  const content = (
    <>
      <span className={styles.title}>
        {title}
        {tip && <TipIcon text={tip} highlights={highlights} />}
      </span>
      <span className={styles.value}>{children}</span>
      {onPressed && <AssetImage name="assets/images/common/small_arrow_right.png" size={12} />}
    </>
  )
  if (!onPressed) return <div className={styles.row}>{content}</div>
  return (
    <PressFade className={styles.row} holdsButtons={!!tip} onPressed={onPressed}>
      {content}
    </PressFade>
  )
}
