import { observable } from 'mobx'
import type { ChatMessage } from '../../records/chat'
import { HistoryController } from './HistoryController'
import type { MessageItem } from './MessageItem'

const slop = 2
/** So far down, the top of the list steps back while the user scrolls towards the newest message. */
const restsBeyond = 1000
/** So near its top, the list loads the next older page by itself. */
const loadBefore = 600

/** Where in a conversation the user reads. */
export abstract class ReadingController<M extends ChatMessage, I extends MessageItem<M>> extends HistoryController<M, I> {
  @observable accessor awayFromLatest = false
  /** An older page is on its way though nobody pulled for it. */
  @observable accessor loadsAhead = false
  /** Something was said below what the user is reading. */
  @observable accessor hasNews = false
  /** The user reads on towards the newest message, and needs little of what stands above. */
  @observable accessor listTopFaded = false
  private lastRemaining = 0

  protected override forgetHistory() {
    super.forgetHistory()
    this.awayFromLatest = false
    this.hasNews = false
    this.listTopFaded = false
  }

  onScroll = () => {
    const { offset, remaining, isNearEnd } = this.list
    this.awayFromLatest = !isNearEnd
    if (isNearEnd) this.hasNews = false
    // Measured from the end: older messages that arrive above are no movement.
    const moved = this.lastRemaining - remaining
    this.lastRemaining = remaining
    if (!this.list.isMovedByUser() || Math.abs(moved) < slop) return
    const isTowardsOlder = moved < 0
    if (isTowardsOlder) this.listTopFaded = false
    else if (offset > restsBeyond) this.listTopFaded = true
    if (isTowardsOlder && offset < loadBefore && this.hasOlderMessages && !this.historyFailed) void this.loadAhead()
  }
  private async loadAhead() {
    this.loadsAhead = true
    await this.loadOlderMessages()
    this.loadsAhead = false
  }
}
