import { observer } from 'mobx-react-lite'
import { translate } from '../i18n/translate'
import { PageFrame } from '../ui/controls/PageFrame'
import { CreationChooser } from './CreationChooser'

/** Where new characters and worlds begin. */
export default observer(function CreationCenterPage() {
  return (
    <PageFrame leading="close" title={translate('create_center_title')} scrolls>
      <CreationChooser />
    </PageFrame>
  )
})
