import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import { longestName, shownPart } from '../../kit/text'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { chatTextSize } from '../messages/chatTextSize'
import { MessageInputBar } from '../messages/MessageInputBar'
import type { ChatController } from './ChatController'
import { ChatHeaderBar } from './ChatHeaderBar'
import { ChatMessageList } from './ChatMessageList'
import styles from './ChatView.module.css'

interface ChatViewProps {
  chat: ChatController
  /** Before and behind the character in the header. */
  leading?: ReactNode
  trailing?: ReactNode
  notice?: string
}

/** A whole chat: the character's picture, and over it the header, the messages and the input. */
export const ChatView = observer(function ChatView({ chat, leading, trailing, notice }: ChatViewProps) {
  return (
    <div className={styles.chat} style={chatTextSize()}>
      <div className={styles.art}>
        <NetworkImageView url={chat.backgroundImage} alignment="top" fadeIn />
      </div>
      <div className={styles.shade} />
      <ChatHeaderBar chat={chat} leading={leading} trailing={trailing} />
      <ChatMessageList chat={chat} notice={notice} />
      <MessageInputBar
        input={chat}
        hint={
          translate('chat_placeholder_prefix') +
          (shownPart(chat.character?.aiName, longestName) ?? '') +
          translate('chat_placeholder_suffix')
        }
      />
    </div>
  )
})
