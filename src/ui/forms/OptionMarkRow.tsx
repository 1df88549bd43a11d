import { RadioControl } from '../controls/SelectableControl'
import styles from './OptionMarkRow.module.css'

interface OptionMarkRowProps {
  label: string
  selected: boolean
  enabled?: boolean
}

/** Only the look of a choice. The list of choices makes it tappable. */
export const OptionMarkRow = ({ label, selected, enabled = true }: OptionMarkRowProps) => (
  <span className={`${styles.row} ${enabled ? '' : styles.disabled}`}>
    <RadioControl selected={selected} enabled={enabled} />
    <span className={styles.label}>{label}</span>
  </span>
)
