import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { CardPlaceholders } from '../../creations/lists/CardPlaceholders'
import { textByLocale, translate } from '../../i18n/translate'
import { useBack, useController } from '../../kit/NavigatorView'
import { AppButton } from '../../ui/controls/AppButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { CheckControl } from '../../ui/controls/SelectableControl'
import { PagedListView } from '../../ui/lists/PagedListView'
import { CategoryTabBar } from '../../ui/panels/CategoryTabBar'
import { TabPages } from '../../ui/panels/TabPages'
import { FavoriteTile } from '../cards/FavoriteTile'
import { CreationGrid, creationShape } from '../grids/CreationGrid'
import type { Creation } from '../grids/creationKinds'
import { placeholdersOf } from '../grids/shapes'
import type { FavoriteListController } from './FavoriteListController'
import { FavoritesController } from './FavoritesController'
import styles from './FavoritesPage.module.css'

export { FavoritesController }

interface PartProps {
  favorites: FavoritesController
}
const FavoriteList = observer(function FavoriteList<C extends Creation>({
  favorites,
  list,
}: PartProps & { list: FavoriteListController<C> }) {
  const { isManaging, isSelected, toggleSelected, open } = favorites
  return (
    <PagedListView
      className={`${styles.list} ${isManaging ? styles.managed : ''}`}
      list={list}
      loadingView={<CardPlaceholders {...placeholdersOf(creationShape(list.kind))} />}
      emptyTitle={translate('empty_favorites_title')}
    >
      <CreationGrid list={list} kind={list.kind}>
        {(creation) => (
          <FavoriteTile
            creation={creation}
            onTap={open}
            onSelect={favorites.isManaging ? toggleSelected : undefined}
            selected={isSelected(creation)}
          />
        )}
      </CreationGrid>
    </PagedListView>
  )
}) as <C extends Creation>(props: PartProps & { list: FavoriteListController<C> }) => ReactNode

const ManageBar = observer(function ManageBar({ favorites }: PartProps) {
  const { areAllSelected, selected } = favorites
  return (
    <div className={styles.bar}>
      <PressFade className={styles.all} role="checkbox" aria-checked={areAllSelected} fingerSized onPressed={favorites.toggleAll}>
        <CheckControl selected={areAllSelected} />
        {translate('select_all_title')}
      </PressFade>
      <AppButton className={styles.remove} disabled={!selected.length} onPressed={() => void favorites.removeSelected()}>
        {translate('remove_from_favorites_title')}
      </AppButton>
    </div>
  )
})

/** Spaces as wide as a number, while the count is not known yet. */
const countAfter = (count: number | undefined) => (count === undefined ? '\u2002\u2007' : textByLocale(' · ', { zh: '·' }) + count)

export default observer(function FavoritesPage() {
  const favorites = useController(FavoritesController)
  const { lists, tabs, isManaging, toggleManaging } = favorites
  useBack(() => {
    if (isManaging) toggleManaging()
    return isManaging
  })
  const manage = (
    <PressFade className={styles.manage} fingerSized onPressed={toggleManaging}>
      {translate(isManaging ? 'cancel' : 'manage_title')}
    </PressFade>
  )
  return (
    <PageFrame title={translate('favorites_title')} trailing={manage}>
      <div className={styles.page}>
        <CategoryTabBar
          className={styles.tabs}
          titles={lists.map(({ title, count }) => title + countAfter(count))}
          controller={tabs}
          indicatorWidth={28}
        />
        <TabPages
          controller={tabs}
          pages={[
            <FavoriteList key="characters" favorites={favorites} list={favorites.characters} />,
            <FavoriteList key="worldBooks" favorites={favorites} list={favorites.worldBooks} />,
            <FavoriteList key="sandboxes" favorites={favorites} list={favorites.sandboxes} />,
          ]}
        />
        {isManaging && <ManageBar favorites={favorites} />}
      </div>
    </PageFrame>
  )
})
