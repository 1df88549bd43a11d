import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { type Color, cssColor } from '../theme/palette'
import styles from './LoadingIndicator.module.css'

interface LoadingIndicatorProps {
  size?: number
  strokeWidth?: number
  color?: Color
  /** Shows the ring without turning it. */
  still?: boolean
}

/** A turning ring in a square box. */
export const LoadingIndicator = observer(function LoadingIndicator({
  size = 60,
  strokeWidth = 2,
  color = 'text',
  still,
}: LoadingIndicatorProps) {
  const radius = size / 2 - 1 - strokeWidth / 2
  return (
    <svg
      className={`${styles.ring} ${still ? styles.still : ''}`}
      width={size}
      height={size}
      style={{ color: cssColor(color) }}
      role={still ? 'presentation' : 'progressbar'}
      aria-label={still ? undefined : translate('spoken_loading')}
    >
      <circle cx="50%" cy="50%" r={radius} pathLength={100} strokeWidth={strokeWidth} />
    </svg>
  )
})
