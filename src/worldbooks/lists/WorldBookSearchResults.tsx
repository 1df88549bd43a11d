import { observer } from 'mobx-react-lite'
import { CardPlaceholders } from '../../creations/lists/CardPlaceholders'
import { SearchResults } from '../../creations/search/SearchResults'
import { WorldBookGrid, worldBookPlaceholders } from './WorldBookGrid'
import type { WorldBookSearchController } from './WorldBookSearchController'

export const WorldBookSearchResults = observer(function WorldBookSearchResults({ list }: { list: WorldBookSearchController }) {
  return (
    <SearchResults list={list} loadingView={<CardPlaceholders {...worldBookPlaceholders} />}>
      <WorldBookGrid worldBooks={list.items} />
    </SearchResults>
  )
})
