import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { PageFrame } from '../../ui/controls/PageFrame'
import { WorldBookConversationList } from './WorldBookConversationList'

export default observer(function WorldBookConversationListPage() {
  return (
    <PageFrame title={translate('world_book')}>
      <WorldBookConversationList />
    </PageFrame>
  )
})
