import { observable } from 'mobx'
import type { ChatMessage } from '../../records/chat'
import type { History } from './History'
import type { MessageItem } from './MessageItem'
import { MessageListController } from './MessageListController'

const slop = 2
/** Further down than this many pixels, the user counts as reading on. */
const restsBeyond = 1000
/** Closer to the top than this many pixels, the next older page is loaded. */
const loadBefore = 600

/** The place where the user reads in a conversation. */
export class ReadingPlace<M extends ChatMessage, I extends MessageItem<M>> {
  readonly list = new MessageListController()
  /** What stands below it. */
  @observable accessor below: 'nothing' | 'read messages' | 'new messages' = 'nothing'
  /** An older page is being loaded, though the user has not pulled the list. */
  @observable accessor loadsAhead = false
  /**
   * The user reads on towards the newest message, and does not look back. Chats then fade the top of the list, and an
   * investigation lowers its story.
   */
  @observable accessor readsOn = false
  private lastRemaining = 0

  constructor(private readonly history: History<M, I>) {}

  toLatest = () => void this.list.toLatest(this.history.items.length + 2)
  /** Runs a change at the end of the conversation. The list scrolls to it, unless the user is reading far above. */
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
    // Measured from the end, because older messages that load above do not count as a movement.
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
