import { observer } from 'mobx-react-lite'
import { RecommendListPage } from '../../creations/lists/RecommendListPage'
import { useController } from '../../kit/NavigatorView'
import { noWorldBooks, WorldBookGrid, worldBookPlaceholders } from './WorldBookGrid'
import { WorldBookRecommendListController } from './WorldBookRecommendListController'

export { WorldBookRecommendListController }

export default observer(function WorldBookRecommendListPage() {
  const list = useController(WorldBookRecommendListController)
  return (
    <RecommendListPage list={list} placeholders={worldBookPlaceholders} {...noWorldBooks()}>
      <WorldBookGrid worldBooks={list.items} />
    </RecommendListPage>
  )
})
