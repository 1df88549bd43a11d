import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect } from 'react'
import { CardPlaceholders } from '../../creations/lists/CardPlaceholders'
import { type TextKey, translate } from '../../i18n/translate'
import { type PageStatusLook, PageStatusView } from '../../ui/lists/PageStatusView'
import { CategoryTabBar } from '../../ui/panels/CategoryTabBar'
import { PinnedTabs } from '../../ui/panels/PinnedTabs'
import type { TabController } from '../../ui/panels/TabController'
import styles from './ProfileShelves.module.css'
import type { AnyShelfList, ShelfController } from './ShelfController'
import { type GridShape, placeholdersOf } from './shapes'

/** The height of the two rows of tabs, which stay while the works scroll. */
const barHeight = 88

export interface ShownShelf {
  title: TextKey
  shelf: ShelfController
  /** Beside the tabs of its lists. */
  trailing?: ReactNode
  /** Its lists, as `ShelfPages`. */
  pages: ReactNode
}

/** As wide as a number, so that nothing moves when the count arrives. */
const noNumber = '\u2007'
const labelOf = ({ title, count }: AnyShelfList) => `${title} ${count ?? noNumber}`

const ListTabs = observer(function ListTabs({ shelf, trailing }: ShownShelf) {
  const { lists } = shelf
  useEffect(() => {
    const ends = lists.map((list) => list.appear())
    return () => {
      for (const end of ends) end()
    }
  }, [lists])
  return (
    <div className={styles.lists}>
      <CategoryTabBar className={styles.pills} titles={lists.map(labelOf)} controller={shelf.tabs} indicatorWidth={0} />
      {trailing}
    </div>
  )
})

interface ProfileShelvesProps {
  tabs: TabController
  shelves: readonly ShownShelf[]
}
/** What a person has made, by kind; each kind has several lists, and each list keeps its place. */
export const ProfileShelves = observer(function ProfileShelves({ tabs, shelves }: ProfileShelvesProps) {
  const shown = shelves[tabs.index]
  const bar = (
    <div className={styles.bar} style={{ height: barHeight }}>
      <CategoryTabBar
        className={styles.kinds}
        titles={shelves.map(({ title }) => translate(title))}
        controller={tabs}
        indicatorWidth={16}
        label={translate('creations_title')}
      />
      {shown && <ListTabs key={shown.title} {...shown} />}
    </div>
  )
  return <PinnedTabs controller={tabs} bar={bar} pages={shelves.map(({ pages }) => pages)} />
})

interface ShelfPagesProps<L extends AnyShelfList> {
  shelf: ShelfController<L>
  shape: GridShape
  /** Asked whenever a list is empty. */
  empty: (list: L) => Pick<PageStatusLook, 'emptyTitle' | 'addLabel' | 'onAdd'>
  grid: (list: L) => ReactNode
  /** Reloads the whole page: whatever made one list fail has probably affected more. */
  onRetry: () => unknown
}
const ListPage = observer(function ListPage<L extends AnyShelfList>(props: Omit<ShelfPagesProps<L>, 'shelf'> & { list: L }) {
  const { list, shape, empty, grid, onRetry } = props
  return (
    <div className={styles.page}>
      <PageStatusView
        status={list.status}
        list={list}
        backgroundColor="transparent"
        loadingView={<CardPlaceholders {...placeholdersOf(shape)} />}
        onRetry={onRetry}
        {...(list.status === 'STATUS_EMPTY' && empty(list))}
      >
        {grid(list)}
      </PageStatusView>
    </div>
  )
}) as <L extends AnyShelfList>(props: Omit<ShelfPagesProps<L>, 'shelf'> & { list: L }) => ReactNode

/** The lists of one kind, side by side. */
export const ShelfPages = observer(function ShelfPages<L extends AnyShelfList>({ shelf, ...page }: ShelfPagesProps<L>) {
  return (
    <PinnedTabs
      controller={shelf.tabs}
      bar={null}
      top={barHeight}
      pages={shelf.lists.map((list, place) => <ListPage key={place} list={list} {...page} />)}
    />
  )
}) as <L extends AnyShelfList>(props: ShelfPagesProps<L>) => ReactNode
