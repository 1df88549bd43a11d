import { translate } from '../i18n/translate'
import { ServerChannel } from '../records/enums'
import { serverChannelDescription, serverChannelLabel } from '../records/labels'
import { appConfig } from '../service/config'
import { saveServerLine } from '../service/storedValues'
import { socketService } from '../session/SocketService'
import { showToast } from '../ui/feedback/toast'
import { showSelectConfirmSheet } from '../ui/overlays/optionSheet'

/** The user may move all traffic to the other line; the choice outlives the run. Resolves with whether it changed. */
export async function chooseServerChannel(): Promise<boolean> {
  const chosen = await showSelectConfirmSheet(
    ServerChannel,
    (channel) => ({ label: serverChannelLabel(channel), detail: serverChannelDescription(channel) }),
    { selected: appConfig.serverChannel, title: translate('api_channel_setting_dialog_title') },
  )
  if (!chosen || chosen === appConfig.serverChannel) return false
  appConfig.serverChannel = chosen
  saveServerLine(chosen)
  socketService.restartSocketConnection()
  showToast(translate('api_channel_switched_success'))
  return true
}
