import { translate } from '../../i18n/translate'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import type { MessageItem } from './MessageItem'
import styles from './UnsentMark.module.css'

interface UnsentMarkProps<I> {
  chat: { resend: (item: I) => void }
  item: I
}
/** Shown beside messages that were not sent. */
export function UnsentMark<I extends MessageItem>({ chat, item }: UnsentMarkProps<I>) {
  return (
    <PressFade className={styles.unsent} fingerSized label={translate('chat_send_again')} onPressed={() => chat.resend(item)}>
      <AssetImage name="assets/images/chat/chat_message_retry.png" size={16} tint="white" />
    </PressFade>
  )
}
