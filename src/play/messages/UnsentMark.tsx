import { observer } from 'mobx-react-lite'
import { chatWord } from '../../chat/words'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import type { PlayItem } from '../session/PlayItem'
import styles from './UnsentMark.module.css'

interface UnsentMarkProps<I> {
  play: { resend: (item: I) => void }
  item: I
}
/** Beside a move that never reached the back end. */
export const UnsentMark = observer(function UnsentMark<I extends PlayItem>({ play, item }: UnsentMarkProps<I>) {
  if (!item.isUnsent) return null
  return (
    <PressFade className={styles.unsent} fingerSized label={chatWord('sendAgain')} onPressed={() => play.resend(item)}>
      <AssetImage name="assets/images/chat/chat_message_retry.png" size={16} tint="white" />
    </PressFade>
  )
}) as <I extends PlayItem>(props: UnsentMarkProps<I>) => React.ReactNode
