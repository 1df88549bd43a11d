import { observableRef } from 'mobx'
import { steadyTime } from '../../kit/clock'
import type { MessageItem } from './MessageItem'

interface Waited {
  /** The message to which a reply is expected. */
  after: MessageItem | undefined
  until: number
  isRead?: boolean
}

/** The wait for a reply to a message. It ends when something follows the message, or when the message is removed. */
export class ReplyWait {
  @observableRef private accessor waited: Waited | undefined
  private stop = () => {}

  constructor(
    private readonly chat: {
      readonly history: { readonly lastSaid: MessageItem | undefined }
      after(ms: number, run: () => void): () => void
      onOverdue(): void
    },
  ) {}

  begin(patience: number) {
    this.end()
    this.waited = { after: this.chat.history.lastSaid, until: steadyTime() + patience }
    this.stop = this.chat.after(patience, () => {
      const { isOn } = this
      this.end()
      if (isOn) this.chat.onOverdue()
    })
  }
  end() {
    this.stop()
    this.waited = undefined
  }
  get isOn() {
    return !!this.waited && this.waited.after === this.chat.history.lastSaid
  }
  /** No reply has come yet. */
  get isUnheard() {
    return this.isOn && !this.waited?.isRead
  }
  /** Compared with the clock, because timers stand still while the app is in the background. */
  get isOverdue() {
    return !!this.waited && steadyTime() > this.waited.until
  }
  isFor(item: MessageItem | undefined) {
    return this.waited?.after === item
  }
  /** Call it when the other side has the message, even if its reply is still to come. */
  markRead() {
    if (this.waited) this.waited = { ...this.waited, isRead: true }
  }
}
