import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { settings } from '../../service/settings'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { copyTextWithToast } from '../../ui/feedback/copyText'
import { openImagePreview } from '../../ui/pictures/ImagePreviewScreen'
import styles from './CommunityQrPage.module.css'

const [first, second] = settings.communityGroups
const groups = [
  { number: first, code: 'assets/images/common/qq_group_qr_code1.png' },
  { number: second, code: 'assets/images/common/qq_group_qr_code.png' },
] as const

/** The groups in which players meet: a tap shows a code large, and its number can be copied. */
export default observer(function CommunityQrPage() {
  return (
    <div className={styles.page}>
      <AssetImage name="assets/images/invitation/invitation_bg.png" className={styles.background} fit="cover" />
      <PageFrame spokenTitle={translate('settings_menu_qq_group')} topBarColor="transparent" pageColor="transparent" scrolls>
        <div className={styles.groups}>
          {groups.map(({ number, code }) => (
            <div key={number} className={styles.group}>
              <PressFade
                className={styles.code}
                label={`${translate('community_code_show_larger')}: ${number}`}
                onPressed={() => openImagePreview({ images: [code], sourceKind: 'package' })}
              >
                <AssetImage name={code} size="100%" />
              </PressFade>
              <PressFade className={styles.copy} fingerSized aria-description={number} onPressed={() => void copyTextWithToast(number)}>
                {translate('community_code_copy_number')}
                <AssetImage name="assets/images/chat/chat_message_copy.png" size={16} />
              </PressFade>
            </div>
          ))}
        </div>
      </PageFrame>
    </div>
  )
})
