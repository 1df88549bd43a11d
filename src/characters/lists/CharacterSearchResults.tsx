import { observer } from 'mobx-react-lite'
import { CardPlaceholders } from '../../creations/lists/CardPlaceholders'
import { SearchResults } from '../../creations/search/SearchResults'
import { CharacterGrid, tilePlaceholders } from './CharacterGrid'
import type { CharacterSearchController } from './CharacterSearchController'

export const CharacterSearchResults = observer(function CharacterSearchResults({ list }: { list: CharacterSearchController }) {
  return (
    <SearchResults list={list} loadingView={<CardPlaceholders {...tilePlaceholders} />}>
      <CharacterGrid characters={list.items} />
    </SearchResults>
  )
})
