import { observer } from 'mobx-react-lite'
import { CharacterSearchResults } from '../../characters/lists/CharacterSearchResults'
import { TitleSearchBox } from '../../creations/search/TitleSearchBox'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import { CategoryTabBar } from '../../ui/panels/CategoryTabBar'
import { TabPages } from '../../ui/panels/TabPages'
import { WorldBookSearchResults } from '../../worldbooks/lists/WorldBookSearchResults'
import { SearchController } from './SearchController'
import { SearchHistory } from './SearchHistory'
import styles from './SearchPage.module.css'
import { UserSearchResults } from './UserSearchResults'

export { SearchController }

const titles = ['world_book', 'entity_name', 'user', 'profile_tab_sandbox_name'] as const

function leave() {
  dismissKeyboard()
  nav.back()
}

export default observer(function SearchPage() {
  const search = useController(SearchController)
  const { worldBooks, characters, users, sandboxes } = search
  return (
    <PageFrame
      spokenTitle={translate('search')}
      leading="none"
      centerTitle={false}
      titleView={
        <TitleSearchBox
          value={search.text}
          onChanged={search.onSearchTextChanged}
          onSubmitted={() => search.submitSearch({ force: true })}
        />
      }
      trailing={
        <PressFade fingerSized onPressed={leave}>
          {translate('cancel')}
        </PressFade>
      }
    >
      <div className={styles.page}>
        <CategoryTabBar className={styles.tabs} titles={titles.map(translate)} controller={search.tabs} label={translate('search')} />
        {search.historyPanelVisible ? (
          <SearchHistory search={search} />
        ) : (
          <TabPages
            controller={search.tabs}
            pages={[
              <WorldBookSearchResults key="worldBooks" list={worldBooks} />,
              <CharacterSearchResults key="characters" list={characters} />,
              <UserSearchResults key="users" list={users} />,
              <CharacterSearchResults key="sandboxes" list={sandboxes} />,
            ]}
          />
        )}
      </div>
    </PageFrame>
  )
})
