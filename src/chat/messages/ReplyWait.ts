import { observableRef } from 'mobx'
import { steadyTime } from '../../kit/clock'
import type { MessageItem } from './MessageItem'

interface Waited {
  /** The message to which a reply is expected. */
  after: MessageItem | undefined
  until: number
  isRead?: boolean
}
/**
 * Until when a reply may come that was asked for without a new line, by the id of the message before it. Its page may have
 * closed. The time is 0 once nobody waits for it any more.
 */
const askedFor = new Map<string | undefined, number>()

/** For how long a reply is still waited for if its request may not have arrived, in milliseconds. */
const doubtfulPatience = 10_000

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

  /** `isKept`: a page that is opened before the reply comes waits for it, too. */
  begin(patience: number, isKept = false) {
    this.end()
    const after = this.chat.history.lastSaid
    this.waited = { after, until: steadyTime() + patience }
    if (isKept) askedFor.set(after?.id, this.waited.until)
    this.stop = this.chat.after(patience, () => {
      const { isOn } = this
      this.end()
      if (isOn) this.chat.onOverdue()
    })
  }
  end() {
    const id = this.waited?.after?.id
    if (askedFor.has(id)) askedFor.set(id, 0)
    this.leave()
  }
  /**
   * The connection has broken. What was said stands in the history if it has arrived, but nothing tells whether a request for
   * another reply has. So that one gets less time, and then the user can ask again.
   */
  doubt() {
    const { after } = this.waited ?? {}
    if (after && this.isOn && (ReplyWait.timeLeft(after) ?? 0) > doubtfulPatience) this.begin(doubtfulPatience, true)
  }
  /** The page shows something else, but the reply may still come. */
  leave() {
    this.stop()
    this.waited = undefined
  }
  /** For how long a kept reply may still come after this message. Nothing if none was asked for. */
  static timeLeft({ id }: MessageItem) {
    const until = id ? askedFor.get(id) : undefined
    return until === undefined ? undefined : until - steadyTime()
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
