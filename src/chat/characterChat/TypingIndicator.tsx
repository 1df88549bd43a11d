import { translate } from '../../i18n/translate'
import { type Color, cssColor } from '../../ui/theme/palette'
import { Bubble } from './MessageBubble'
import styles from './TypingIndicator.module.css'

interface TypingIndicatorProps {
  /** Who is about to answer. */
  name?: string
  color?: Color
  bubbleColor?: Color
}

/** Somebody is about to answer. */
export function TypingIndicator({ name = '', color, bubbleColor }: TypingIndicatorProps) {
  const look = { color: color && cssColor(color), background: bubbleColor && cssColor(bubbleColor) }
  return (
    <div className={styles.place} role="status" aria-label={`${name} ${translate('chat_is_typing')}`.trim()}>
      <Bubble className={styles.bubble} style={look}>
        <span className={styles.dots} />
      </Bubble>
    </div>
  )
}
