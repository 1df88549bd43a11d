import { appConfig } from '../../app/config'
import { socketService } from '../../app/SocketService'
import { saveServerLine } from '../../app/storedValues'
import { translate } from '../../i18n/translate'
import { ServerChannel } from '../../records/enums'
import { showToast } from '../../ui/feedback/toast'
import { showSelectConfirmSheet } from '../../ui/overlays/optionSheet'

const words = {
  channel0: { label: 'api_channel_0_option_title', detail: 'api_channel_0_option_description' },
  channel1: { label: 'api_channel_1_option_title', detail: 'api_channel_2_option_description' },
} as const

export const serverLineName = (channel: ServerChannel) => translate(words[channel].label)

/** The user may move all traffic to the other line; the choice outlives the run. Resolves with whether it changed. */
export async function chooseServerChannel(): Promise<boolean> {
  const chosen = await showSelectConfirmSheet(
    ServerChannel,
    (channel) => ({ label: serverLineName(channel), detail: translate(words[channel].detail) }),
    { selected: appConfig.serverChannel, title: translate('api_channel_setting_dialog_title') },
  )
  if (!chosen || chosen === appConfig.serverChannel) return false
  appConfig.serverChannel = chosen
  saveServerLine(chosen)
  socketService.restartSocketConnection()
  showToast(translate('api_channel_switched_success'))
  return true
}
