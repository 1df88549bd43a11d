import { CyclingDots } from '../../ui/text/CyclingDots'
import { Bubble } from './MessageBubble'
import styles from './TypingIndicator.module.css'
import { chatWord } from './words'

/** Somebody is about to answer. */
export function TypingIndicator({ name }: { name?: string }) {
  return (
    <div className={styles.place} role="status" aria-label={`${name ?? ''} ${chatWord('typing')}`}>
      <Bubble className={styles.bubble}>
        <CyclingDots />
      </Bubble>
    </div>
  )
}
