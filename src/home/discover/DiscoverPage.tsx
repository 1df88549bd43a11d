import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { CharacterIndexView } from '../../characters/lists/CharacterIndexView'
import { SearchButton } from '../../creations/search/SearchButton'
import { translate } from '../../i18n/translate'
import { useRoute } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import { IconButton } from '../../ui/controls/IconButton'
import { CategoryTabBar } from '../../ui/panels/CategoryTabBar'
import { TabController } from '../../ui/panels/TabController'
import { TabPages } from '../../ui/panels/TabPages'
import { OnlyHeard } from '../../ui/text/OnlyHeard'
import { WorldBookIndexView } from '../../worldbooks/lists/WorldBookIndexView'
import styles from './DiscoverPage.module.css'

const titles = ['world_book', 'entity_name', 'profile_tab_sandbox_name'] as const
const pages = [
  <WorldBookIndexView key="worldBooks" />,
  <CharacterIndexView key="characters" mode="NORMAL" />,
  <CharacterIndexView key="sandboxes" mode="SANDBOX" />,
]

/** Everything that is public, by kind and by category: a tab of the main page, and a page of its own for links. */
export default observer(function DiscoverPage() {
  const [tabs] = useState(() => new TabController(pages.length))
  const isOwnPage = useRoute().name === '/discovery'
  return (
    <main className={styles.page}>
      {isOwnPage && <OnlyHeard as="h1">{translate('tab_discover_title')}</OnlyHeard>}
      <header className={styles.bar}>
        {isOwnPage && <IconButton icon="assets/images/icons/icon_arrow_left.png" label={translate('back')} onPressed={() => nav.back()} />}
        <CategoryTabBar
          className={styles.tabs}
          titles={titles.map(translate)}
          controller={tabs}
          indicatorWidth={28}
          label={translate('tab_discover_title')}
        />
        <SearchButton />
      </header>
      <TabPages controller={tabs} pages={pages} />
    </main>
  )
})
