import { observer } from 'mobx-react-lite'
import { IndexView, stripCard } from '../../discovery/discover/IndexView'
import { openListedWorldBook } from '../../discovery/discover/openListed'
import { useRoute } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import { findOrRegister } from '../../kit/registry'
import { WorldBookModeFilter } from '../../records/enums'
import { worldBookModeFilterLabel } from '../../records/labels'
import { WorldBookCard } from './WorldBookCard'
import { noWorldBooks, WorldBookGrid, worldBookPlaceholders } from './WorldBookGrid'
import { WorldRecommendListController } from './WorldRecommendListController'

/** All public world books. */
export const WorldBookIndexView = observer(function WorldBookIndexView() {
  const index = findOrRegister(WorldRecommendListController, () => new WorldRecommendListController(), useRoute())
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
