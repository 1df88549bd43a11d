import type { ReactNode } from 'react'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { TipIcon } from '../../ui/overlays/TipIcon'
import styles from './forms.module.css'

interface SettingRowProps {
  title: string
  tip?: string
  /** Words of the tip that stand out. */
  highlights?: readonly string[]
  /** What is set, or a control. */
  children: ReactNode
  /** With it the row opens something. */
  onPressed?: () => void
}

export function SettingRow({ title, tip, highlights, children, onPressed }: SettingRowProps) {
  const content = (
    <>
      <span className={styles.rowTitle}>
        {title}
        {tip && <TipIcon text={tip} highlights={highlights} />}
      </span>
      <span className={styles.rowValue}>{children}</span>
      {onPressed && <AssetImage name="assets/images/common/small_arrow_right.png" size={12} />}
    </>
  )
  if (!onPressed) return <div className={styles.row}>{content}</div>
  return (
    <PressFade className={styles.row} holdsButtons onPressed={onPressed}>
      {content}
    </PressFade>
  )
}
