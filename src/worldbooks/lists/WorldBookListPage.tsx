import { observer } from 'mobx-react-lite'
import { CreationListPage } from '../../creations/lists/CreationListPage'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { WorldBookCategoryListController } from './WorldBookCategoryListController'
import { noWorldBooks, WorldBookGrid, worldBookPlaceholders } from './WorldBookGrid'

export { WorldBookCategoryListController }

/** World books of every category. */
export default observer(function WorldBookListPage() {
  const list = useController(WorldBookCategoryListController)
  return (
    <CreationListPage title={translate('world_book')} list={list} placeholders={worldBookPlaceholders} {...noWorldBooks()}>
      <WorldBookGrid worldBooks={list.items} />
    </CreationListPage>
  )
})
