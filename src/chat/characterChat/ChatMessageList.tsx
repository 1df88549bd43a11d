import { observer } from 'mobx-react-lite'
import { MessageList } from '../messages/MessageList'
import type { ChatController } from './ChatController'
import { ChatListHeadItem, ChatNoticeLine } from './ChatListHeadItem'
import { ChatTail } from './ChatTail'
import { MessageRow } from './MessageRow'

interface ListProps {
  chat: ChatController
  /** A notice above the beginning of a chat. */
  notice?: string
}

/** Shown above the first message once the whole history is loaded. */
const ChatHead = observer(function ChatHead({ chat, notice }: ListProps) {
  if (chat.history.hasOlder || !chat.character) return null
  return (
    <>
      {notice && <ChatNoticeLine text={notice} />}
      <ChatListHeadItem character={chat.character} fold={chat} />
    </>
  )
})

/** All of a chat's messages, its beginning above them and what comes next below. */
export const ChatMessageList = observer(function ChatMessageList({ chat, notice }: ListProps) {
  return <MessageList chat={chat} Row={MessageRow} head={<ChatHead chat={chat} notice={notice} />} tail={<ChatTail chat={chat} />} fades />
})
