import { observable } from 'mobx'
import { hasSameLetters } from '../../kit/text'
import type { ChatMessage } from '../../records/chat'

/** The state of a message of the user that the back end does not have yet. */
export type Delivery =
  /** It is on screen, and is sent after the frame that shows it. */
  | 'leaving'
  /** The user sends it again. First, the back end is asked whether it has it. */
  | 'checking'
  /** It was sent over the connection with this number. */
  | number
  /** It has not arrived, as far as is known. The user can send it again. */
  | 'unsent'

let made = 0

/** A message as its conversation shows it. */
export abstract class MessageItem<M extends ChatMessage = ChatMessage> {
  /** Stays the same when the message gets its id. */
  readonly key = ++made
  /** Not set once the back end has the message. */
  @observable accessor delivery: Delivery | undefined
  /** The time of the newest message when this one was sent. The back end's copy must be later than that. */
  saidAfter: string | undefined
  /** The back end's id, once it has the message. It is copied from the record, because searching long conversations is faster this way. */
  id: string | undefined

  constructor(readonly message: M) {
    this.id = message.id?.trim() || undefined
  }
  get isFromUser() {
    return this.message.isFromUser
  }
  /** The back end knows the message, so it can be changed there. */
  get isSaved() {
    return this.id !== undefined
  }
  get isUnsent() {
    return this.delivery === 'unsent'
  }
  /** For what is shown before the back end has stored it, where no id tells that it is the same. */
  isSameTextAs({ content }: M) {
    return hasSameLetters(this.message.content, content)
  }
  abstract get isRevealing(): boolean
  /** The full text of the message. */
  abstract get wholeText(): string
  close() {}
}
