import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import type { MessageOperation } from '../../records/enums'
import { messageOperationLabel } from '../../records/labels'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { messageOperationIcon } from '../../ui/overlays/menuOptions'
import { keepFocusInChat } from '../messages/MessageInputBar'
import type { ChatController } from './ChatController'
import type { ChatMessageItem } from './ChatMessageItem'
import styles from './ChatTail.module.css'
import { runMessageOperation } from './messageOperations'
import { TypingIndicator } from './TypingIndicator'

const quickActions: readonly MessageOperation[] = ['goon', 'retry']
const withoutAnswer = quickActions.slice(1)

const QuickActionBar = observer(function QuickActionBar({ chat, item }: { chat: ChatController; item: ChatMessageItem }) {
  const run = (operation: MessageOperation) => {
    keepFocusInChat()
    runMessageOperation(chat, item, item.message.content, operation)
  }
  return (
    <div className={`${styles.bar} ${item.isRevealing ? styles.resting : ''}`} inert={item.isRevealing}>
      {(item.isFromUser ? withoutAnswer : quickActions).map((operation) => (
        <PressFade
          key={operation}
          className={styles.action}
          label={operation === 'retry' ? translate('chat_another_reply') : messageOperationLabel(operation)}
          onPressed={() => run(operation)}
        >
          <AssetImage name={messageOperationIcon[operation]} size={18} />
        </PressFade>
      ))}
    </div>
  )
})

/** Below the newest message: the character is writing, or can be asked for more. */
export const ChatTail = observer(function ChatTail({ chat }: { chat: ChatController }) {
  const { lastItem } = chat
  if (chat.awaitingReply || chat.stopOpening) return <TypingIndicator name={chat.character?.aiName} />
  const isUnanswered = lastItem?.isFromUser && lastItem.isSaved && !chat.replyInProgress
  if (!lastItem || (lastItem.isFromUser ? !isUnanswered : chat.isOpening(lastItem))) return <div className={styles.end} />
  return <QuickActionBar chat={chat} item={lastItem} />
})
