import { observer } from 'mobx-react-lite'
import { KeywordSearchPage } from '../../creations/search/KeywordSearchPage'
import { useController } from '../../kit/NavigatorView'
import { WorldBookSearchController } from './WorldBookSearchController'
import { WorldBookSearchResults } from './WorldBookSearchResults'

export { WorldBookSearchController }

export default observer(function WorldBookSearchPage() {
  const list = useController(WorldBookSearchController)
  return (
    <KeywordSearchPage list={list}>
      <WorldBookSearchResults list={list} />
    </KeywordSearchPage>
  )
})
