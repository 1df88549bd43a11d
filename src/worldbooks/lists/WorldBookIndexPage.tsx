import { observer } from 'mobx-react-lite'
import { SearchButton } from '../../creations/search/SearchButton'
import { translate } from '../../i18n/translate'
import { PageFrame } from '../../ui/controls/PageFrame'
import { WorldBookIndexView } from './WorldBookIndexView'

export default observer(function WorldBookIndexPage() {
  return (
    <PageFrame title={translate('world_book')} trailing={<SearchButton />}>
      <WorldBookIndexView />
    </PageFrame>
  )
})
