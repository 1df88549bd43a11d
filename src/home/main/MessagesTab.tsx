import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import ConversationsPage from '../../chat/conversations/ConversationsPage'
import { translate } from '../../i18n/translate'
import { CategoryTabBar } from '../../ui/panels/CategoryTabBar'
import { TabController } from '../../ui/panels/TabController'
import { TabPages } from '../../ui/panels/TabPages'
import { FollowingFeedView } from '../following/FollowingFeedView'
import styles from './MessagesTab.module.css'

const titles = ['tab_chat_title', 'tab_following_title'] as const
const pages = [<ConversationsPage key="chat" />, <FollowingFeedView key="following" />]

/** The user's conversations, and what the people they follow have made. */
export default observer(function MessagesTab() {
  const [tabs] = useState(() => new TabController(pages.length))
  return (
    <main className={styles.page}>
      <CategoryTabBar className={styles.bar} titles={titles.map(translate)} controller={tabs} indicatorWidth={28} />
      <TabPages controller={tabs} pages={pages} />
    </main>
  )
})
