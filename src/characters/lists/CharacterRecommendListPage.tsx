import { observer } from 'mobx-react-lite'
import { openListedCharacter } from '../../creations/lists/openListed'
import { RecommendListPage } from '../../creations/lists/RecommendListPage'
import { CharacterCoverCard } from '../../creations/tiles/CharacterCoverCard'
import { useController } from '../../kit/NavigatorView'
import { GridView } from '../../ui/lists/grids'
import { noCharacters } from './CharacterGrid'
import { CharacterRecommendListController } from './CharacterRecommendListController'

export { CharacterRecommendListController }

const placeholders = { count: 6, columns: 2, aspectRatio: '8 / 11' }

export default observer(function CharacterRecommendListPage() {
  const list = useController(CharacterRecommendListController)
  return (
    <RecommendListPage list={list} placeholders={placeholders} {...noCharacters()}>
      <GridView items={list.items} keyOf={(character, index) => character.id ?? index}>
        {(character) => <CharacterCoverCard character={character} onTap={openListedCharacter} />}
      </GridView>
    </RecommendListPage>
  )
})
