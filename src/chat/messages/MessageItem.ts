import { observable } from 'mobx'
import type { ChatMessage } from '../../records/chat'

let made = 0

/** A message as its conversation shows it. */
export abstract class MessageItem<M extends ChatMessage = ChatMessage> {
  /** Stays the same when the message gets its id. */
  readonly key = ++made
  /** Something of the user that the back end does not have, as far as anybody knows. */
  @observable accessor isUnsent = false
  /** The connection that took it, if one did. */
  via: number | undefined
  get hasLeft() {
    return this.via !== undefined
  }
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
  /** For a message of the other side that is shown before the back end has stored it. */
  isSameTextAs(_message: ChatMessage) {
    return false
  }
  abstract get isRevealing(): boolean
  /** All that it says. */
  abstract get wholeText(): string
  close() {}
}
