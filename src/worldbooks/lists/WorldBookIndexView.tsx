import { observer } from 'mobx-react-lite'
import { IndexView, stripCard } from '../../creations/lists/IndexView'
import { openListedWorldBook } from '../../creations/lists/openListed'
import { useController } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import { WorldBookModeFilter } from '../../records/enums'
import { worldBookModeFilterLabel } from '../../records/labels'
import { WorldBookCard } from './WorldBookCard'
import { noWorldBooks, WorldBookGrid, worldBookPlaceholders } from './WorldBookGrid'
import { WorldBookIndexController } from './WorldBookIndexController'

/** All public world books. */
export const WorldBookIndexView = observer(function WorldBookIndexView() {
  const index = useController(WorldBookIndexController, () => new WorldBookIndexController())
  return (
    <IndexView
      index={index}
      filters={WorldBookModeFilter}
      filterLabel={worldBookModeFilterLabel}
      card={(worldBook) => <WorldBookCard worldBook={worldBook} {...stripCard} onTap={openListedWorldBook} />}
      onMore={() => nav.openRoute('/world-book-recommend-list')}
      empty={noWorldBooks()}
      placeholders={worldBookPlaceholders}
      grid={(list) => <WorldBookGrid worldBooks={list.items} />}
    />
  )
})
