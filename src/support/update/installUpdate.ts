import { observable } from 'mobx'
import { createElement } from 'react'
import { translate } from '../../i18n/translate'
import { steadyTime } from '../../kit/clock'
import { nav } from '../../kit/navigator'
import { launchExternalUrl } from '../../phone/browser'
import { downloadPackage } from '../../phone/packages'
import { apiGet } from '../../service/api/ApiService'
import { textData } from '../../service/api/envelope'
import { appendLogLine, logAppEvent } from '../../service/log'
import { settings } from '../../service/settings'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { DownloadProgressDialog } from '../../ui/overlays/DownloadProgressDialog'

const askedTooOften = 1032
const addressLife = 55_000
let cached: { address: string; expiresAt: number } | undefined

/** One download: its progress and the way to cancel it. */
class UpdateDownload {
  @observable accessor progress = 0
  private readonly cancelling = new AbortController()

  cancel = () => this.cancelling.abort()
  get cancelled() {
    return this.cancelling.signal.aborted
  }
  async run(address: string, name: string) {
    if (!mayDownload(address)) throw new Error(`Not a safe address: ${address}`)
    const { signal } = this.cancelling
    return downloadPackage({ address, name, signal, onProgress: (fraction) => (this.progress = fraction) })
  }
}
/** Unencrypted downloads are only allowed if the back end itself is reached that way, as in development. */
const mayDownload = (address: string) =>
  address.startsWith('https://') || (settings.lines.channel0.rest.startsWith('http://') && address.startsWith('http://'))

export async function downloadApkFromServer(version: string) {
  if (!cached || cached.expiresAt <= steadyTime()) {
    const reply = await whileLoading(apiGet('/v1/app/download', textData))
    if (reply.error || !reply.data) {
      const tooOften = reply.error?.code === askedTooOften
      return showToast(tooOften ? translate('get_APK_download_url_off_order_notice') : (reply.error?.message ?? translate('unknown_error')))
    }
    cached = { address: reply.data, expiresAt: steadyTime() + addressLife }
  }
  await downloadAndInstallApk(cached.address, version)
}

export async function downloadAndInstallApk(address: string, version: string) {
  const download = new UpdateDownload()
  const name = `update-${version}`
  void nav.openDialog(() => createElement(DownloadProgressDialog, { version, download, name }), { name, dismissible: false, barrier: 0.4 })
  try {
    // Packages bear the product's inner name, as keys of its texts do, and not the one that users read.
    const install = await download.run(address, `quorvane_v${version.replace(/[^\w.-]/g, '')}.apk`)
    nav.closeRoutesNamed(name)
    await install()
    appendLogLine('Install apk result: success')
  } catch (error) {
    nav.closeRoutesNamed(name)
    if (download.cancelled) return
    const message = error instanceof Error ? error.message : String(error)
    showToast(message)
    appendLogLine(`Install apk result: Error - ${message}`)
    logAppEvent('install_APK_error', { error: message })
    void showInstallFailedDialog()
  }
}
const showInstallFailedDialog = () =>
  showConfirmDialog({
    title: translate('install_apk_failed_notice_title'),
    content: translate('install_apk_failed_notice_content'),
    confirmLabel: translate('install_apk_failed_notice_confirm'),
    onConfirm: () => launchExternalUrl(settings.downloadPage),
  })
