import { askAndRewind } from '../../chat/messages/rewind'
import { translate } from '../../i18n/translate'
import { copyToClipboard } from '../../phone/clipboard'
import type { WorldMessageAction } from '../../records/enums'
import { showToast } from '../../ui/feedback/toast'
import type { CocItem } from './CocItem'
import type { CocPlayController } from './CocPlayController'
import { illustrate } from './illustrations'

/** What a long press on a line offers. */
export function offeredActions(play: CocPlayController, item: CocItem): WorldMessageAction[] {
  if (!item.isSaved) return item.isUnsent ? ['copy', 'retract'] : ['copy']
  const rewinds = play.canRewind(item) ? ([item.isFromUser ? 'retract' : 'backdating'] as const) : []
  return ['generateImage', 'copy', ...rewinds]
}
export function runAction(play: CocPlayController, item: CocItem, selected: string, action: WorldMessageAction) {
  if (action === 'copy') return void copy(selected)
  if (!play.items.includes(item)) return
  if (action === 'generateImage') play.runUnlessBlocked(() => void illustrate(play, item, selected))
  if (action === 'retract' || action === 'backdating') play.runUnlessBlocked(() => void askAndRewind(play, item, action))
}
async function copy(text: string) {
  const copied = await copyToClipboard(text).then(
    () => true,
    () => false,
  )
  showToast(translate(copied ? 'worldbook_coc_play_message_operation_copy_notice' : 'unknown_error'))
}
