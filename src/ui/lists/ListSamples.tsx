import styles from './ListSamples.module.css'
import { MessageSample } from './MessageSample'

/** Everything that scrolls a long way. */
export default function ListSamples() {
  return (
    <div className={styles.samples}>
      <MessageSample />
    </div>
  )
}
