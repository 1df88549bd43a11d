import { translate } from '../../i18n/translate'
import { hasSameLetters, isNotBlank } from '../../kit/text'
import { ChatMessage } from '../../records/chat'
import type { MessageOperation } from '../../records/enums'
import { connectError, repeatIfLost } from '../../service/api/result'
import { sendAsSeen } from '../../service/api/sendAsSeen'
import { setShown } from '../../service/heldRecords'
import { sessionService } from '../../session/SessionService'
import { socketService } from '../../session/SocketService'
import { UnsentTexts } from '../../session/UnsentTexts'
import { copyTextWithToast } from '../../ui/feedback/copyText'
import { showToast } from '../../ui/feedback/toast'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import { showEditDialogueSheet } from '../../ui/overlays/EditDialogueSheet'
import { deleteLastReply, findMessage, resetConversation, rewriteMessage } from '../api'
import { chatErrorText } from '../messages/errorTexts'
import { askAndRewind } from '../messages/rewind'
import type { ChatController } from './ChatController'
import type { ChatMessageItem } from './ChatMessageItem'

const longestMonologue = 4
const noRewriting = 1020
const sheetLeaves = 500

/** What a long press on a message offers. */
export function offeredOperations(chat: ChatController, item: ChatMessageItem): MessageOperation[] {
  if (item.isFromUser && !item.isSaved) return item.isUnsent ? ['retract', 'copy'] : ['copy']
  if (item.isFromUser) return ['retract', 'copy', 'edit']
  if (chat.isOpening(item)) return ['copy']
  return item === chat.lastItem ? ['copy', 'edit'] : ['backdating', 'copy', 'edit']
}

/** `text` is what the user has selected of the message. */
export function runMessageOperation(chat: ChatController, item: ChatMessageItem, text: string | undefined, operation: MessageOperation) {
  if (operation === 'copy') return void copyTextWithToast(text)
  if ((operation === 'goon' || operation === 'retry') && chat.awaitingReply) return
  chat.runUnlessBlocked(() => void operations[operation](chat, item))
}

async function retryLastReply(chat: ChatController, item: ChatMessageItem) {
  if (item !== chat.lastItem || !item.isSaved) return
  // Its reply was lost, or deleted to get another one that never came.
  if (item.isFromUser) return chat.askToGoOn()
  // Without a connection, the old reply would be deleted and no new one would come.
  if (!socketService.isConnected) {
    socketService.reconnectSocket()
    return showToast(connectError.message)
  }
  const error = await chat.takeAway(item, true, deleteLastReply)
  if (error) showToast(chatErrorText(error))
  else chat.askToGoOn()
}

function continueReply(chat: ChatController) {
  const lastLine = chat.items.findLastIndex((item) => item.isFromUser)
  if (chat.items.length - 1 - lastLine >= longestMonologue) showToast(chat.tiredText)
  else chat.askToGoOn()
}

function mayRewrite({ character, ownerId }: ChatController) {
  return !!character?.chatEditable || (isNotBlank(ownerId) && ownerId === sessionService.currentUser?.id)
}
async function editMessage(chat: ChatController, item: ChatMessageItem) {
  if (!mayRewrite(chat)) return showToast(translate('character_chat_editable_limit_notice'))
  chat.followsKeyboard = false
  const texts = new UnsentTexts(`rewrite ${item.id}`)
  let seen = item.editableText
  const save = async (text: string) => {
    const isSaved = await saveEdit(chat, item, text, seen)
    seen = item.editableText
    return isSaved
  }
  await showEditDialogueSheet({ text: item.editableText, typed: texts.read().typed, onTyped: (text) => texts.keepTyped(text), save })
  texts.keepTyped('')
  dismissKeyboard()
  chat.after(sheetLeaves, () => {
    chat.followsKeyboard = true
  })
}
/** False when the new text could not be saved. It replaces the one that the user has seen, and no other. */
async function saveEdit(chat: ChatController, item: ChatMessageItem, text: string, seen: string): Promise<boolean> {
  const { message } = item
  const content = item.contentWith(text).trim()
  if (!content) return true
  const asSeen = {
    what: `rewrite ${message.id}`,
    read: () => findMessage(ChatMessage, message),
    isAsSeen: ([now]: ChatMessage[]) => !now || [seen, text].some((known) => hasSameLetters(known, chat.show(now).editableText)),
    show: ([now]: ChatMessage[]) => {
      message.content = now?.content ?? message.content
    },
  }
  const replace = () => repeatIfLost(() => rewriteMessage(message, content))
  const error = await chat.change(() => sendAsSeen(asSeen, () => chat.askAbout(item, replace)))
  if (error) showToast(error.code === noRewriting ? translate('character_chat_editable_limit_notice') : chatErrorText(error))
  if (error) return false
  showToast(translate('success'))
  setShown(message, { content })
  return true
}

const operations: Record<Exclude<MessageOperation, 'copy'>, (chat: ChatController, item: ChatMessageItem) => unknown> = {
  retract: (chat, item) => askAndRewind(chat, item, 'retract'),
  backdating: (chat, item) => askAndRewind(chat, item, 'backdating'),
  goon: continueReply,
  edit: editMessage,
  retry: retryLastReply,
}

/** Deletes the whole chat; the character may keep what it remembers of it. */
export async function resetSession(chat: ChatController, keepsMemory: boolean) {
  const error = await chat.change(chat.ifAsSeen(() => chat.sendDeletion(() => resetConversation(chat.character?.id, keepsMemory))))
  if (error) showToast(chatErrorText(error))
  else chat.beginAnew()
}
