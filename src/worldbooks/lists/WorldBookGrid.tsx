import { observer } from 'mobx-react-lite'
import { openListedWorldBook } from '../../creations/lists/openListed'
import { openWorldBookCreate } from '../../creations/menu/worldBookCreation'
import { backToMain } from '../../home/openers'
import { translate } from '../../i18n/translate'
import type { WorldBookRecord } from '../../records/worldBook'
import { GridView } from '../../ui/lists/grids'
import { WorldBookCard } from './WorldBookCard'

/** Public world books, two in a row. */
export const WorldBookGrid = observer(function WorldBookGrid({ worldBooks }: { worldBooks: readonly WorldBookRecord[] }) {
  return (
    <GridView items={worldBooks} keyOf={(worldBook, index) => worldBook.id ?? index}>
      {(worldBook) => <WorldBookCard worldBook={worldBook} onTap={openListedWorldBook} />}
    </GridView>
  )
})
export const worldBookPlaceholders = { count: 6, columns: 2, aspectRatio: '44 / 71' }

/** For a list without world books. */
export const noWorldBooks = () => ({
  emptyTitle: translate('world_book_empty_description'),
  addLabel: translate('world_book_create_title'),
  onAdd: () => {
    backToMain()
    void openWorldBookCreate()
  },
})
