import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { openInvitationPage } from '../openers'
import styles from './InvitationBanner.module.css'

/** Leads to the user's invitation code. */
export const InvitationBanner = observer(function InvitationBanner() {
  return (
    <PressFade className={styles.banner} onPressed={() => void openInvitationPage()}>
      <AssetImage name="assets/images/invitation/invitation_banner_bg.png" className={styles.background} fit="cover" />
      <span className={styles.title}>{translate('invitation_banner_title')}</span>
      <AssetImage name={translate('invitation_banner_subtitle') as AssetName} className={styles.reward} fit="contain" />
    </PressFade>
  )
})
