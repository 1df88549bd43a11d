import type { PlayMapAction } from '../../records/enums'
import { playMapActionLabel } from '../../records/labels'
import type { AssetName } from '../../ui/assetNames'
import { showOptionSheet } from '../../ui/overlays/optionSheet'

const icons: Record<PlayMapAction, AssetName> = {
  DOWNLOAD: 'assets/images/play/world_book_coc_play_map_view_download.png',
  SET_AS_BACKGROUND: 'assets/images/play/world_book_coc_play_map_view_set_bg.png',
  RESET_BACKGROUND: 'assets/images/play/world_book_message_operation_reset_background_large.png',
}
/** Asks what to do with a map, or with the picture behind the story. */
export const askMapAction = (actions: readonly PlayMapAction[]) =>
  showOptionSheet(actions, (action) => ({ label: playMapActionLabel(action), icon: icons[action] }))
