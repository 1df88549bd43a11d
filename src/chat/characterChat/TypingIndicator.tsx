import { translate } from '../../i18n/translate'
import { AssetAnimation } from '../../ui/controls/AssetAnimation'
import { type Color, cssColor } from '../../ui/theme/palette'
import { Bubble } from './MessageBubble'
import styles from './TypingIndicator.module.css'

interface TypingIndicatorProps {
  /** Who is about to answer. */
  name?: string
  /** Waves in place of dots. Without a colour for its bubble, the animation stands alone. */
  animated?: boolean
  color?: Color
  bubbleColor?: Color
}

/** Somebody is about to answer. */
export function TypingIndicator({ name = '', animated, color, bubbleColor }: TypingIndicatorProps) {
  const look = { color: color && cssColor(color), background: bubbleColor && cssColor(bubbleColor) }
  const sign = animated ? (
    <AssetAnimation className={styles.animation} name="assets/lottie/reply_loading.json" size={24} />
  ) : (
    <span className={styles.dots} />
  )
  return (
    <div className={styles.place} role="status" aria-label={`${name} ${translate('chat_is_typing')}`.trim()}>
      {animated && !bubbleColor ? (
        <span style={look}>{sign}</span>
      ) : (
        <Bubble className={styles.bubble} style={look}>
          {sign}
        </Bubble>
      )}
    </div>
  )
}
