import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { PageFrame } from '../../ui/controls/PageFrame'
import { CreationContent } from './CreationContent'
import { CreationContentController } from './CreationContentController'

export { CreationContentController }

/** The first tab of the creation center, for links. */
export default observer(function CreationContentPage() {
  return (
    <PageFrame title={translate('creation_center_content_title')}>
      <CreationContent />
    </PageFrame>
  )
})
