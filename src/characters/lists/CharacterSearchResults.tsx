import { observer } from 'mobx-react-lite'
import { CardPlaceholders } from '../../discovery/discover/CardPlaceholders'
import { SearchResults } from '../../discovery/search/SearchResults'
import { CharacterGrid, tilePlaceholders } from './CharacterGrid'
import type { CharacterSearchController } from './CharacterSearchController'

export const CharacterSearchResults = observer(function CharacterSearchResults({ list }: { list: CharacterSearchController }) {
  return (
    <SearchResults list={list} loadingView={<CardPlaceholders {...tilePlaceholders} />}>
      <CharacterGrid characters={list.items} />
    </SearchResults>
  )
})
