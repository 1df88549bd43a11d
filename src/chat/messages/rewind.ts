import { translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { rewindChat } from '../api'
import { chatErrorText } from './HistoryController'
import type { MessageItem } from './MessageItem'

interface Rewindable<I> {
  takeBack(lines: readonly I[]): void
  removeItemsFrom(item: I, inclusive: boolean): void
}
export const isRewindable = ({ message }: MessageItem) => isNotBlank(message.id) && isNotBlank(message.conversationId)

/**
 * Asks first, then takes messages away once the back end has done so: a line of the user with all that followed it
 * ("retract"), or only what followed a reply ("backdating").
 */
export async function askAndRewind<I extends MessageItem>(chat: Rewindable<I>, item: I, operation: 'retract' | 'backdating') {
  if (item.isUnsent) return chat.takeBack([item])
  const choice = await showConfirmDialog({ content: translate(`${operation}_notice_content`), confirmLabel: translate('confirm') })
  if (choice !== 'confirm' || !isRewindable(item)) return
  const reply = await whileLoading(rewindChat(item.message))
  if (reply.error) return showToast(chatErrorText(reply.error))
  showToast(translate(`${operation}_success`))
  chat.removeItemsFrom(item, operation === 'retract')
}
