import styles from './ListSamples.module.css'
import { MessageSample } from './MessageSample'
import { PagedSample } from './PagedSample'
import { CarouselSample, EditableSample } from './SmallSamples'

/** Everything that scrolls a long way, and short lists that are edited. */
export default function ListSamples() {
  return (
    <div className={styles.samples}>
      <MessageSample />
      <PagedSample />
      <EditableSample />
      <CarouselSample />
    </div>
  )
}
