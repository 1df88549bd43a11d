import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { type Color, cssColor } from '../theme/palette'
import styles from './TipRow.module.css'

interface TipRowProps {
  text: string
  badgeColor?: Color
  className?: string
}

/** A hint under a title, behind a small badge. */
export const TipRow = observer(function TipRow({ text, badgeColor = 'accentText', className = '' }: TipRowProps) {
  return (
    <p className={`${styles.row} ${className}`}>
      <span className={styles.badge} style={{ color: cssColor(badgeColor) }}>
        {translate('drawing_tip_title')}
      </span>
      {text}
    </p>
  )
})
