import { observer } from 'mobx-react-lite'
import { openInvitationPage } from '../../community/openers'
import { appLanguageName, selectedLanguageOption } from '../../i18n/language'
import { isJapaneseLocale, translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import { serverChannelLabel, streamingSwitchLabel } from '../../records/labels'
import { appConfig } from '../../service/config'
import { settings as build } from '../../service/settings'
import { exportLogFile } from '../../support/logExport'
import { chooseServerChannel } from '../../support/serverLine'
import { checkUpdateFromSettings } from '../../support/update/checkForUpdate'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { useLongPress } from '../../ui/controls/useLongPress'
import { ValueRow } from '../../ui/forms/ValueRow'
import { LoadingIndicator } from '../../ui/lists/LoadingIndicator'
import { chooseAppLanguage } from '../../ui/overlays/languageSheet'
import { openWebPage } from '../../ui/web/openers'
import { askToDeleteAccount, confirmLogout } from './accountEnd'
import { RowCard } from './RowCard'
import { chatModelName, chooseChatModel, chooseMessageStreaming, SettingsController } from './SettingsController'
import styles from './SettingsPage.module.css'
import { contactSupportByMail } from './supportMail'

export { SettingsController }

interface SettingsProps {
  settings: SettingsController
}
const waiting = <LoadingIndicator size={16} color="textSecondary" />

const AccountCard = observer(function AccountCard({ settings }: SettingsProps) {
  const { cacheSize } = settings
  return (
    <RowCard title={translate('account_and_services_title')}>
      <ValueRow title={translate('my_service')} onTap={() => nav.openRoute('/memory_management')} />
      <ValueRow title={translate('model_switch_title')} value={chatModelName()} onTap={() => void chooseChatModel()} />
      <ValueRow
        title={translate('settings_message_streamable_title')}
        value={streamingSwitchLabel(appConfig.messageStreamingEnabled ? 'open' : 'close')}
        onTap={() => void chooseMessageStreaming()}
      />
      <ValueRow
        title={translate('api_channel_setting_title')}
        value={serverChannelLabel(appConfig.serverChannel)}
        onTap={() => void chooseServerChannel()}
      />
      <ValueRow
        title={translate('clean_cache')}
        value={cacheSize}
        trailing={cacheSize === undefined && waiting}
        onTap={() => void settings.cleanCache()}
      />
      <ValueRow title={translate('delete_account')} onTap={() => void askToDeleteAccount()} />
      <ValueRow title={translate('settings_menu_invitation')} onTap={openInvitationPage} />
    </RowCard>
  )
})

const GeneralCard = observer(function GeneralCard({ settings }: SettingsProps) {
  return (
    <RowCard title={translate('general_settings_title')}>
      <ValueRow title={translate('profile_preference')} onTap={() => nav.openRoute('/profile_user_preference_setting')} />
      <ValueRow title={translate('setting_user_character_card')} onTap={() => nav.openRoute('/user-character-card')} />
      <ValueRow
        title={translate('block_list_title')}
        value={`${settings.blockedUserCount}${translate('blacklist_count_suffix')}`}
        onTap={() => nav.openRoute('/block_list_management')}
      />
      <ValueRow
        title={translate('settings_menu_language')}
        value={appLanguageName(selectedLanguageOption())}
        onTap={() => void chooseAppLanguage()}
      />
      <ValueRow title={translate('font_size_setting_title')} onTap={() => nav.openRoute('/font-size-setting')} />
    </RowCard>
  )
})

const UpdateRow = observer(function UpdateRow({ settings: { newerVersion } }: SettingsProps) {
  const value = newerVersion ? `${translate('update_to_latest_version')}${newerVersion}` : translate('already_latest_version')
  return (
    <ValueRow
      title={translate('version_update')}
      value={newerVersion === undefined ? undefined : value}
      trailing={newerVersion === undefined && waiting}
      onTap={newerVersion ? () => void checkUpdateFromSettings() : undefined}
    />
  )
})

const AboutCard = observer(function AboutCard({ settings }: SettingsProps) {
  return (
    <RowCard title={translate('about_and_support_title')}>
      <ValueRow title={translate('profile_sa_title')} onTap={() => openWebPage('SA')} />
      <ValueRow title={translate('profile_pp_title')} onTap={() => openWebPage('PP')} />
      {isJapaneseLocale() && <ValueRow title={translate('legal_notice_tcommerce')} onTap={() => openWebPage('SCT')} />}
      <ValueRow title={translate('profile_about_quorvane')} onTap={() => nav.openRoute('/about-us')} />
      <ValueRow title={translate('contact_us_title')} value={build.supportMail} onTap={() => void contactSupportByMail()} />
      <UpdateRow settings={settings} />
    </RowCard>
  )
})

/** Everything that holds for the whole account, and the ways out of it. */
export default observer(function SettingsPage() {
  const settings = useController(SettingsController)
  const exportLog = useLongPress<HTMLParagraphElement>(() => void exportLogFile())
  return (
    <PageFrame title={translate('settings_title')} scrolls>
      <div className={styles.page}>
        <AccountCard settings={settings} />
        <GeneralCard settings={settings} />
        <AboutCard settings={settings} />
        <PressFade className={styles.logout} pressedOpacity={0.4} onPressed={() => void confirmLogout()}>
          {translate('profile_logout')}
        </PressFade>
        <p className={styles.version} {...exportLog}>
          v{settings.version}
        </p>
      </div>
    </PageFrame>
  )
})
