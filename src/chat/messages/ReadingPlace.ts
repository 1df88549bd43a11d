import { observable } from 'mobx'
import type { ChatMessage } from '../../records/chat'
import type { History } from './History'
import type { MessageItem } from './MessageItem'
import { MessageListController } from './MessageListController'

const slop = 2
/** So far down, the top of the list steps back while the user scrolls towards the newest message. */
const restsBeyond = 1000
/** So near its top, the list loads the next older page by itself. */
const loadBefore = 600

/** Where in a conversation the user reads. */
export class ReadingPlace<M extends ChatMessage, I extends MessageItem<M>> {
  readonly list = new MessageListController()
  /** What stands below it. */
  @observable accessor below: 'nothing' | 'read messages' | 'new messages' = 'nothing'
  /** An older page is on its way though nobody pulled for it. */
  @observable accessor loadsAhead = false
  /** The user reads on towards the newest message, and needs little of what stands above. */
  @observable accessor readsOn = false
  private lastRemaining = 0

  constructor(private readonly history: History<M, I>) {}

  toLatest = () => void this.list.toLatest(this.history.items.length + 2)
  /** Runs what changes the end of the conversation. The list follows, unless the user is reading far above. */
  follow<T>(change: () => T, follows = this.list.isNearEnd): T {
    const { history } = this
    const { items } = history
    this.list.glide()
    const result = change()
    if (follows && history.items !== items) this.toLatest()
    return result
  }

  onScroll = () => {
    const { offset, remaining, isNearEnd } = this.list
    if (isNearEnd) this.below = 'nothing'
    else if (this.below === 'nothing') this.below = 'read messages'
    // Measured from the end: older messages that arrive above are no movement.
    const moved = this.lastRemaining - remaining
    this.lastRemaining = remaining
    if (!this.list.isMovedByUser() || Math.abs(moved) < slop) return
    const isTowardsOlder = moved < 0
    if (isTowardsOlder) this.readsOn = false
    else if (offset > restsBeyond) this.readsOn = true
    if (isTowardsOlder && offset < loadBefore && this.history.hasOlder && !this.history.hasFailed) void this.loadAhead()
  }
  private async loadAhead() {
    this.loadsAhead = true
    await this.history.loadOlder()
    this.loadsAhead = false
  }
  onReplies() {
    if (this.below !== 'nothing') this.below = 'new messages'
  }
  forget() {
    this.below = 'nothing'
    this.readsOn = false
  }
}
