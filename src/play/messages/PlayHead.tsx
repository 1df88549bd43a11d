import { observer } from 'mobx-react-lite'
import { ChatNoticeLine } from '../../chat/characterChat/ChatListHeadItem'
import { aiNotice } from '../../chat/messages/aiNotice'

/** Stands above the beginning of a story. */
export const PlayHead = observer(function PlayHead({ chat }: { chat: { history: { hasOlder: boolean }; isStarting: boolean } }) {
  const notice = aiNotice()
  return chat.history.hasOlder || chat.isStarting || !notice ? null : <ChatNoticeLine text={notice} />
})
