import { askAndRewind } from '../../chat/messages/rewind'
import type { MessageOperation } from '../../records/enums'
import { copyTextWithToast } from '../../ui/feedback/copyText'
import type { DndItem, DndPlayController } from './DndPlayController'

/** What a long press on a message offers. */
export function offeredOperations({ items }: DndPlayController, item: DndItem): MessageOperation[] {
  const index = items.indexOf(item)
  if (index < 0) return []
  if (item.isFromUser) return item.isSaved || item.isUnsent ? ['copy', 'retract'] : ['copy']
  return items.some((later, at) => at > index && later.isFromUser) ? ['copy', 'backdating'] : ['copy']
}
export function runOperation(play: DndPlayController, item: DndItem, selected: string, operation: MessageOperation) {
  if (operation === 'copy') return void copyTextWithToast(selected)
  if ((operation === 'retract' || operation === 'backdating') && play.items.includes(item))
    play.runUnlessBlocked(() => void askAndRewind(play, item, operation))
}
