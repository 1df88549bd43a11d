import { observer } from 'mobx-react-lite'
import { CardPlaceholders } from '../../creations/lists/CardPlaceholders'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { IconButton } from '../../ui/controls/IconButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { ItemList } from '../../ui/lists/grids'
import { PagedListView } from '../../ui/lists/PagedListView'
import { RefreshableList } from '../../ui/lists/RefreshableList'
import { CategoryTabBar } from '../../ui/panels/CategoryTabBar'
import { TabPages } from '../../ui/panels/TabPages'
import { coverDecoration } from '../../ui/theme/decorations'
import { AdventurerSheetCard } from './AdventurerSheetCard'
import { InvestigatorSheetOverview } from './InvestigatorSheetOverview'
import { UserCharacterCardController } from './UserCharacterCardController'
import styles from './UserCharacterCardPage.module.css'

export { UserCharacterCardController }

const Investigators = observer(function Investigators() {
  const controller = useController(UserCharacterCardController)
  return (
    <PagedListView
      className={styles.list}
      list={controller}
      onRefresh={controller.refresh}
      backgroundColor="transparent"
      loadingView={<CardPlaceholders count={3} columns={1} gap="16px" aspectRatio="361 / 248" />}
      emptyTitle={translate('empty_investigator_sheets_title')}
      onAdd={controller.editOrCreateSheet}
      addLabel={translate('creation_center_player_card_coc_title')}
    >
      <ItemList items={controller.items} keyOf={(card) => card.id ?? ''} gap={16}>
        {(card) => <InvestigatorSheetOverview card={card} />}
      </ItemList>
    </PagedListView>
  )
})

const Adventurer = observer(function Adventurer() {
  const { adventurer, refresh } = useController(UserCharacterCardController)
  return (
    <RefreshableList className={styles.list} onRefresh={refresh}>
      <AdventurerSheetCard card={adventurer} />
    </RefreshableList>
  )
})

const pages = [<Investigators key="investigators" />, <Adventurer key="adventurer" />]
const titles = ['investigator_sheets_title', 'adventurer_sheets_title'] as const

export default observer(function UserCharacterCardPage() {
  const { tabs, editOrCreateSheet } = useController(UserCharacterCardController)
  const edit = (
    <IconButton icon="assets/images/world_book/capter_edit.png" label={translate('edit')} onPressed={() => void editOrCreateSheet()} />
  )
  return (
    <div className={styles.page} style={coverDecoration('assets/images/player_card/player_card_overview_bg.png')}>
      <PageFrame title={translate('my_characters_title')} trailing={edit} transparentTopBar pageColor="transparent">
        <div className={styles.content}>
          <CategoryTabBar
            className={styles.tabs}
            titles={titles.map(translate)}
            controller={tabs}
            indicatorWidth={22}
            label={translate('my_characters_title')}
          />
          <TabPages controller={tabs} pages={pages} />
        </div>
      </PageFrame>
    </div>
  )
})
