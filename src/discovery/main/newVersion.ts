import { appConfig } from '../../app/config'
import { settings } from '../../app/settings'
import type { NewVersion } from '../../app/update/checkForUpdate'
import { downloadAndInstallApk, downloadApkFromServer } from '../../app/update/installUpdate'
import { currentLocale, translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import { launchExternalUrl } from '../../phone/browser'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'

const { VITE_STORE_MAINLAND, VITE_STORE_OVERSEAS, VITE_GOOGLE_PLAY } = import.meta.env as Record<string, string | undefined>
const storePages: Partial<Record<typeof appConfig.releaseChannel, string | undefined>> = {
  APP_STORE_MAINLAND: VITE_STORE_MAINLAND,
  APP_STORE_OVERSEAS: VITE_STORE_OVERSEAS,
  GOOGLE_PLAY: VITE_GOOGLE_PLAY,
}

/** Each channel has its own way to the new version. */
function openNewVersionTarget(version: string) {
  const { releaseChannel } = appConfig
  if (releaseChannel !== 'APK') return launchExternalUrl(storePages[releaseChannel] ?? settings.downloadPage)
  return currentLocale()?.region === 'CN' ? downloadApkFromServer(version) : downloadAndInstallApk(settings.packageAddress, version)
}

/** A forced one stays until the app has been replaced. */
export function showNewVersionDialog({ version, title, content, forced }: NewVersion) {
  return showConfirmDialog({
    width: 280,
    title: isNotBlank(title) ? title : translate('new_version_title'),
    content,
    contentAlign: 'start',
    singleButtonLabel: translate('new_version_button'),
    onConfirm: () => void openNewVersionTarget(version),
    closeOnTap: !forced,
    dismissible: !forced,
  })
}
