import { observable } from 'mobx'
import type { ChatMessage } from '../../records/chat'

/** What has become of a line of the user that the back end does not have yet. */
export type Delivery =
  /** It is on screen. The connection gets it after the frame that shows it. */
  | 'leaving'
  /** It is about to be sent again: first the back end is asked whether it has it. */
  | 'checking'
  /** The connection with this number took it. */
  | number
  /** As far as anybody knows it never arrived. The user can send it again. */
  | 'unsent'

let made = 0

/** A message as its conversation shows it. */
export abstract class MessageItem<M extends ChatMessage = ChatMessage> {
  /** Stays the same when the message gets its id. */
  readonly key = ++made
  /** None once the back end has the message. */
  @observable accessor delivery: Delivery | undefined
  /** When the newest message of that moment was kept: the back end's copy can only be later. */
  saidAfter: string | undefined
  /** The back end's, once it knows the message. Long conversations are searched by it, so it is kept beside the record. */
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
  /** For a message of the other side that is shown before the back end has stored it. */
  isSameTextAs(_message: ChatMessage) {
    return false
  }
  abstract get isRevealing(): boolean
  /** All that it says. */
  abstract get wholeText(): string
  close() {}
}
