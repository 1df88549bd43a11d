import { currentLocale, translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import { launchExternalUrl } from '../../phone/browser'
import { appConfig } from '../../service/config'
import { settings } from '../../service/settings'
import type { NewVersion } from '../../support/update/checkForUpdate'
import { downloadAndInstallApk, downloadApkFromServer } from '../../support/update/installUpdate'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'

/** Each channel has its own way to the new version. */
function openNewVersionTarget(version: string) {
  const { releaseChannel } = appConfig
  if (releaseChannel !== 'APK') return launchExternalUrl(settings.storePages[releaseChannel] ?? settings.downloadPage)
  return currentLocale()?.region === 'CN' ? downloadApkFromServer(version) : downloadAndInstallApk(settings.packageAddress, version)
}

/** A dialog for a required update cannot be closed. */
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
