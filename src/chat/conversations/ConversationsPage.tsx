import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { translate } from '../../i18n/translate'
import { SegmentedSwitch } from '../../ui/controls/SegmentedSwitch'
import { TabController } from '../../ui/panels/TabController'
import { TabPages } from '../../ui/panels/TabPages'
import { ConversationListPage } from './ConversationListPage'
import styles from './ConversationsPage.module.css'
import { WorldBookConversationList } from './WorldBookConversationList'

const pages = [<WorldBookConversationList key="worlds" />, <ConversationListPage key="characters" />]

/** All conversations, as a part of the main page's chat tab. A list loads when it is first seen. */
export default observer(function ConversationsPage() {
  const [tabs] = useState(() => new TabController(pages.length))
  return (
    <div className={styles.page}>
      <SegmentedSwitch
        className={styles.segments}
        labels={[translate('world_book'), translate('entity_name')]}
        selected={tabs.index}
        onSelected={tabs.select}
      />
      <TabPages controller={tabs} pages={pages} />
    </div>
  )
})
