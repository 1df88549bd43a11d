import { translate } from '../../i18n/translate'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { rewindChat } from '../api'
import type { ConversationController } from './ConversationController'
import { chatErrorText } from './errorTexts'
import type { MessageItem } from './MessageItem'

/**
 * Asks the user, has the back end delete messages, and then removes them: a message of the user with all that followed it
 * ("retract"), or only what followed a reply ("backdating").
 */
export async function askAndRewind<I extends MessageItem>(
  chat: Pick<ConversationController<I['message'], I>, 'outbox' | 'takeAway'>,
  item: I,
  operation: 'retract' | 'backdating',
) {
  if (item.isUnsent) return chat.outbox.takeBack([item])
  const choice = await showConfirmDialog({ content: translate(`${operation}_notice_content`), confirmLabel: translate('confirm') })
  if (choice !== 'confirm') return
  const error = await chat.takeAway(item, operation === 'retract', rewindChat)
  showToast(error ? chatErrorText(error) : translate(`${operation}_success`))
}
