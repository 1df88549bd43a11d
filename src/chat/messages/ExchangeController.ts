import { observable } from 'mobx'
import { runAfterNextFrame } from '../../kit/frame'
import { formatSecondsTime } from '../../kit/text'
import { foreground } from '../../phone/lifecycle'
import type { ChatMessage } from '../../records/chat'
import { blockedNotice } from '../../records/labels'
import type { UserRecord } from '../../records/user'
import { connectError } from '../../service/api/result'
import { postAppEvent } from '../../service/events'
import { showToast } from '../../ui/feedback/toast'
import { closeMessageOperationsMenu } from '../../ui/overlays/messageMenu'
import { HistoryController } from './HistoryController'
import type { MessageItem } from './MessageItem'

const focusDelay = 150
const frameAtMost = 200
const slop = 2
/** So far down, the top of the list steps back while the user scrolls towards the newest message. */
const restsBeyond = 1000
/** So near its top, the list loads the next older page by itself. */
const loadBefore = 600

/** A conversation that goes on: what the user sends, what comes back, and what goes wrong between. */
export abstract class ExchangeController<M extends ChatMessage, I extends MessageItem<M>> extends HistoryController<M, I> {
  @observable accessor inputText = ''
  /** Sent, and nothing has come back yet. */
  @observable accessor awaitingReply = false
  /** Until the reply is there and fully shown, nothing more can be sent. */
  @observable accessor replyInProgress = false
  @observable accessor awayFromLatest = false
  /** An older page is on its way though nobody pulled for it. */
  @observable accessor loadsAhead = false
  /** Something was said below what the user is reading. */
  @observable accessor hasNews = false
  /** The user reads on towards the newest message, and needs little of what stands above. */
  @observable accessor listTopFaded = false
  private replyDue = 0
  private stopReplyTimer = () => {}
  private lastRemaining = 0
  /** On its way to the screen: a message is sent after the frame that shows it, for the user waits for that frame. */
  private said?: I
  /** What the user typed for it. */
  private typed = ''

  /** How long a reply may take. */
  protected abstract readonly replyPatience: number
  /** False when there is no connection. */
  protected abstract transmit(item: I): boolean
  /** Ends with `setReplyFlags(false)` once they are fully shown. */
  protected abstract showReplies(replies: readonly I[]): void

  /** Of the character or world. */
  protected abstract get creator(): UserRecord | undefined
  /** Refuses, with a word to the user, while one of the two has blocked the other. */
  runUnlessBlocked<T>(run: () => T): T | undefined {
    const notice = blockedNotice(this.creator?.blockState)
    if (!notice) return run()
    showToast(notice)
  }

  /** Out of sight, errors are not told. */
  get isOnScreen() {
    return true
  }

  override onInit() {
    this.onEvent('socketIOConnected', () => void this.onConnected())
    this.onEvent('socketIOConnectError', () => this.onConnectionLost())
    this.own(foreground.listen(() => void this.onForeground()))
    this.onEvent('messageToolBarNeedDismiss', closeMessageOperationsMenu)
  }
  override onClose() {
    this.dismissMessageToolbar()
    super.onClose()
  }
  protected override forgetHistory() {
    super.forgetHistory()
    this.inputText = ''
    this.awayFromLatest = false
    this.hasNews = false
    this.listTopFaded = false
    this.setReplyFlags(false)
  }

  protected override onFirstPage(_messages: readonly M[]) {
    this.listTopFaded = true
    this.awaitLateReply()
  }
  /** The page was left or the connection broke before the reply came, and it may still be on its way. */
  private awaitLateReply() {
    const { lastItem } = this
    const age = lastItem?.isFromUser ? Date.now() - Date.parse(`${lastItem.message.chatTime?.replace(' ', 'T')}Z`) : Number.NaN
    if (age >= 0 && age < this.replyPatience) this.setReplyFlags(true)
  }

  onInputChanged = (text: string) => {
    this.inputText = text
  }
  onInputFocus = () => {
    this.dismissMessageToolbar()
    if (this.list.isNearEnd) this.after(focusDelay, this.toLatest)
  }
  /** Closes operations that are open beside a message. */
  dismissMessageToolbar = () => postAppEvent('messageToolBarNeedDismiss')
  get canSend() {
    return !!this.partnerId && this.inputText !== '' && !this.replyInProgress
  }

  /** What the user says now, with its tie to the back end's copy. */
  protected ownLine(content: string) {
    const now = new Date()
    const time = formatSecondsTime(now)
    return { content, createTime: time, chatTime: time, role: 'user', roleId: this.partnerId, identical: String(now.getTime()) }
  }
  /** The input empties after the frame that shows the message made of it, which comes sooner without this. */
  protected emptyInput() {
    this.typed = this.inputText
  }
  protected say(item: I) {
    this.setReplyFlags(true)
    this.changeEnd([...this.items, item], true)
    this.said = item
    runAfterNextFrame(this.sendSaid)
    // An app that is left at this moment draws no more frames.
    setTimeout(this.sendSaid, frameAtMost)
  }
  /** Also before the conversation is left. */
  protected sendSaid = () => {
    const item = this.said
    if (!item) return
    this.said = undefined
    // What was typed since then stays.
    this.inputText = this.inputText.replace(this.typed, '')
    this.typed = ''
    this.send(item)
    this.onSent(item)
  }
  protected onSent(_item: I) {}
  private send(item: I) {
    item.isUnsent = !this.transmit(item)
  }
  /** Again what never reached the back end. */
  resend = (item: I) => {
    const awaitsAnother = this.replyInProgress && item !== this.lastItem
    if (!item.isUnsent || awaitsAnother) return
    this.setReplyFlags(true)
    this.changeEnd([...this.items.filter((other) => other !== item), item], true)
    this.send(item)
  }

  /** A reply that never comes frees the send button in the end. */
  setReplyFlags(isExpected: boolean) {
    this.stopReplyTimer()
    this.awaitingReply = isExpected
    this.replyInProgress = isExpected
    if (!isExpected) return
    this.replyDue = Date.now() + this.replyPatience
    this.stopReplyTimer = this.after(this.replyPatience, () => this.giveUpReply())
  }
  private giveUpReply() {
    this.list.glide()
    this.setReplyFlags(false)
  }

  protected handleReplies(messages: readonly M[]) {
    const id = this.partnerId
    const own = messages.filter((message) => id && message.roleId === id)
    if (!own.length) return
    this.dismissMessageToolbar()
    this.list.glide()
    this.takeMessages(own)
  }
  private takeMessages(messages: readonly M[]) {
    const replies = this.addMessages(messages).filter((item) => !item.isFromUser)
    if (!replies.length) return
    this.hasNews = this.awayFromLatest
    this.stopReplyTimer()
    this.awaitingReply = false
    this.showReplies(replies)
  }

  /** What was said while the app was away. */
  protected async catchUp(): Promise<boolean> {
    if (this.firstPagePending) {
      await this.loadOlderMessages()
      return !this.firstPagePending
    }
    const missed = await this.fetchMissed()
    if (missed) this.takeMessages(missed)
    return !!missed
  }
  private async onForeground() {
    // Timers stand still in the background.
    if (this.replyInProgress && !this.lastItem?.isRevealing && Date.now() > this.replyDue) this.giveUpReply()
    await this.catchUp()
  }
  /** Nobody is typing any more. Whether what was said has arrived shows once there is a connection again. */
  private onConnectionLost() {
    if (!this.awaitingReply || this.lastItem?.isUnsent) return
    this.setReplyFlags(false)
    if (this.isOnScreen) showToast(connectError.message)
  }
  private async onConnected() {
    const onTheirWay = this.unsavedLines.filter((item) => !item.isUnsent)
    if (!(await this.catchUp())) return
    const waiting = this.awaitingReply && this.lastItem?.isUnsent ? this.lastItem : undefined
    // The connection broke under them. They wait for the user: one that is still being answered must not go out twice.
    for (const item of onTheirWay) if (!item.isSaved) item.isUnsent = true
    if (waiting) this.send(waiting)
    else if (this.lastItem?.isUnsent) this.onUndelivered(this.lastItem)
    else this.awaitLateReply()
  }
  /** A new connection is up, and what the user said last was lost with the old one. */
  protected onUndelivered(_item: I) {
    this.setReplyFlags(false)
  }
  private get unsavedLines() {
    return this.items.filter((item) => !item.isSaved && item.isFromUser && item !== this.said)
  }
  /** Takes refused lines out of the conversation. */
  protected takeBackUnsaved(): I[] {
    const refused = this.unsavedLines
    if (refused.length) this.changeEnd(this.items.filter((item) => !refused.includes(item)))
    return refused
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

export const joinTexts = (texts: readonly (string | undefined)[]) => texts.filter(Boolean).join('\n')
