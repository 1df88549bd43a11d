import { observer } from 'mobx-react-lite'
import { KeywordSearchPage } from '../../creations/search/KeywordSearchPage'
import { useController } from '../../kit/NavigatorView'
import { CharacterSearchController } from './CharacterSearchController'
import { CharacterSearchResults } from './CharacterSearchResults'

export { CharacterSearchController }

export default observer(function CharacterSearchPage() {
  const list = useController(CharacterSearchController)
  return (
    <KeywordSearchPage list={list}>
      <CharacterSearchResults list={list} />
    </KeywordSearchPage>
  )
})
