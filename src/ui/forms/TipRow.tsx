import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import styles from './TipRow.module.css'

interface TipRowProps {
  text: string
  className?: string
}

/** A hint under a title, behind a small badge. */
export const TipRow = observer(function TipRow({ text, className = '' }: TipRowProps) {
  return (
    <p className={`${styles.row} ${className}`}>
      <span className={styles.badge}>{translate('drawing_tip_title')}</span>
      {text}
    </p>
  )
})
