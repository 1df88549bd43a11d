import { observer } from 'mobx-react-lite'
import { findOpen } from '../../kit/registry'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PageStatusView } from '../../ui/lists/PageStatusView'
import { ChatView } from '../characterChat/ChatView'
import { ChatTabController } from './ChatTabController'
import styles from './ChatTabPage.module.css'

/** Shows the first chat of the pager on a page of its own. Without a pager, there is none. */
export default observer(function ChatItemViewPage() {
  const chat = findOpen(ChatTabController)?.slots[0]
  if (chat?.character) {
    return (
      <PageFrame showTopBar={false} resizeForKeyboard={chat.followsKeyboard}>
        <ChatView chat={chat} />
      </PageFrame>
    )
  }
  return (
    <PageFrame>
      <div className={styles.screen}>
        <PageStatusView status="STATUS_EMPTY">{null}</PageStatusView>
      </div>
    </PageFrame>
  )
})
