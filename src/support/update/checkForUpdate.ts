import { AppVersionInfo } from '../../records/discovery'
import { apiGet } from '../../service/api/ApiService'
import { recordOf } from '../../service/api/envelope'
import { appConfig } from '../../service/config'
import { readNoticedVersion, saveNoticedVersion } from '../../service/storedValues'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { isNewerVersion } from './versions'

export interface NewVersion {
  version: string
  title?: string
  content: string
  /** This app is too old to be used any longer. */
  forced: boolean
}
/** The dialog belongs to the main shell, which sets this. */
export const newVersionDialog = { show: (_version: NewVersion) => {} }

/** Silent when it fails. */
async function fetchVersionNotice(): Promise<AppVersionInfo | undefined> {
  return (await apiGet('/v1/version/v2', recordOf(AppVersionInfo), { channel: appConfig.releaseChannel })).data
}
export async function newerVersionText(): Promise<string | undefined> {
  const version = (await fetchVersionNotice())?.versionNumber
  return version && (await isNewerVersion(version)) ? version : undefined
}

/** An optional update is announced once; asked for by hand, it is shown again. */
export async function checkForUpdate(manual = false): Promise<AppVersionInfo | undefined> {
  const notice = await fetchVersionNotice()
  const version = notice?.versionNumber
  if (!version || !(await isNewerVersion(version))) return notice
  const forced = !!notice.miniVersionNumber && (await isNewerVersion(notice.miniVersionNumber))
  if (!forced) {
    if (!manual && readNoticedVersion() === version) return notice
    saveNoticedVersion(version)
  }
  newVersionDialog.show({ version, title: notice.title, content: notice.content ?? '', forced })
  return notice
}
export const checkUpdateFromSettings = () => whileLoading(checkForUpdate(true))
