import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { PageFrame } from '../../ui/controls/PageFrame'
import CreationCenterPlayerCards from './CreationCenterPlayerCards'

/** The second tab of the creation center, for links. */
export default observer(function CreationCenterPlayerCardPage() {
  return (
    <PageFrame title={translate('creation_center_play_card_title')}>
      <CreationCenterPlayerCards />
    </PageFrame>
  )
})
