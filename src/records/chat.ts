import { CharacterRecord } from './character'
import { ContentSource, MemoryScrollState, RenewalState } from './enums'
import { filled, integer, known, local, nested, oneOf, readOnly, record, required, strictList, text, truth, whenSet, yesNo } from './record'
import { WorldBookRecord } from './worldBook'

export class ChatMessage extends record({
  /** For play messages the JSON text of the player's input or of the turn reply. */
  content: text,
  conversationId: text,
  createTime: text,
  chatTime: text,
  deleted: yesNo,
  id: text,
  /** The sender: "user" or "assistant". */
  role: text,
  roleId: text,
  /** An id that the app gives each message it sends. The back end's copy has the same one, so the two can be matched. */
  identical: text,
  updateTime: text,
  version: integer,
}) {
  get isFromUser() {
    return this.role === 'user'
  }
  get isFromAssistant() {
    return this.role === 'assistant'
  }
}

export class MessageImage extends record({ id: text, image: text }) {}

export class RichChatMessage extends record(
  {
    msgType: readOnly(text),
    images: readOnly(filled(strictList(nested(() => MessageImage)), [])),
  },
  ChatMessage,
) {}

export class Conversation extends record({
  createTime: text,
  deleted: yesNo,
  id: text,
  role: whenSet(nested(() => CharacterRecord)),
  updateTime: text,
  top: truth,
  lastMessage: nested(() => ChatMessage),
  version: integer,
}) {
  override read(json: unknown) {
    super.read(json)
    this.setLastMessage(this.lastMessage)
  }
  /** A conversation's time is that of its last message. */
  setLastMessage(message: ChatMessage | undefined) {
    this.lastMessage = message
    this.updateTime = message?.chatTime
  }
}

export class WorldBookConversation extends record({
  createTime: text,
  deleted: yesNo,
  id: text,
  language: text,
  top: truth,
  updateTime: text,
  version: integer,
  worldBook: whenSet(nested(() => WorldBookRecord)),
  lastMessage: whenSet(nested(() => ChatMessage)),
  /** The user's own number of turns. The same field of a world that was read by itself may count those of all players. */
  turnCount: local<number>(),
}) {
  override read(json: unknown) {
    super.read(json)
    this.turnCount = this.worldBook?.turnCount
  }
}

export const contentSource = required(known(oneOf(ContentSource), 'MemoryRoleSource not found for value: '))

/** What a character or world book remembers of a conversation. */
export class MemoryBank extends record({
  aiRole: nested(() => CharacterRecord),
  worldBook: nested(() => WorldBookRecord),
  amount: integer,
  createTime: text,
  deleted: yesNo,
  expireTime: integer,
  id: text,
  memoryBankState: required(known(oneOf(MemoryScrollState), 'MemoryBankState not found for value: ')),
  roleId: text,
  roleSource: contentSource,
  subscribeState: required(known(oneOf(RenewalState), 'SubscribeState not found for value: ')),
  updateTime: text,
  version: integer,
  expireDateTime: text,
  timeLimit: integer,
}) {}
