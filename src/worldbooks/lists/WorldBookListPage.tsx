import { observer } from 'mobx-react-lite'
import { CreationListPage } from '../../discovery/discover/CreationListPage'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { noWorldBooks, WorldBookGrid, worldBookPlaceholders } from './WorldBookGrid'
import { WorldBookIndexController } from './WorldBookIndexController'

export { WorldBookIndexController }

/** World books of every category. */
export default observer(function WorldBookListPage() {
  const list = useController(WorldBookIndexController)
  return (
    <CreationListPage title={translate('world_book')} list={list} placeholders={worldBookPlaceholders} {...noWorldBooks()}>
      <WorldBookGrid worldBooks={list.items} />
    </CreationListPage>
  )
})
