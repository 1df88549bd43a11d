import { observable, observableRef } from 'mobx'
import { steadyTime } from '../../kit/clock'
import { runAfterNextFrame } from '../../kit/frame'
import { formatSecondsTime } from '../../kit/text'
import { foreground } from '../../phone/lifecycle'
import type { ChatMessage } from '../../records/chat'
import { blockedNotice } from '../../records/labels'
import type { RecordClass } from '../../records/record'
import type { UserRecord } from '../../records/user'
import { connectError } from '../../service/api/result'
import { postAppEvent } from '../../service/events'
import type { SaidLine } from '../../service/unsentTexts'
import { socketService } from '../../session/SocketService'
import type { SocketEventOut } from '../../session/socketEvents'
import { conversationTexts, type UnsentTexts } from '../../session/UnsentTexts'
import { showToast } from '../../ui/feedback/toast'
import { closeMessageOperationsMenu } from '../../ui/overlays/messageMenu'
import { announceReplies } from './announceReplies'
import type { MessageItem } from './MessageItem'
import { ReadingController } from './ReadingController'

const focusDelay = 150
const frameAtMost = 200

/** A conversation that goes on: what the user sends, what comes back, and what goes wrong between. */
export abstract class ExchangeController<M extends ChatMessage, I extends MessageItem<M>> extends ReadingController<M, I> {
  @observable accessor inputText = ''
  /** The last message, while something is to follow it. */
  @observableRef private accessor awaited: { after: I | undefined; until: number; isRead?: boolean } | undefined
  private stopWaiting = () => {}
  /** On its way to the screen: a message is sent after the frame that shows it, for the user waits for that frame. */
  private said?: I
  /** What the user typed for it. */
  private typed = ''
  /** About to be sent again. */
  private resent?: I
  private kept?: UnsentTexts
  private leaveOthers = () => {}

  /** How long a reply may take. */
  protected abstract readonly replyPatience: number
  /** As what a message is sent. */
  protected abstract readonly event: SocketEventOut
  protected abstract readonly messageType: RecordClass<M>
  /** False when there is no connection. */
  protected abstract transmit(item: I): boolean
  /** What the user typed for a line. */
  protected abstract wordsOf(item: I): string | undefined
  protected abstract showReplies(replies: readonly I[]): void
  /** Replies are there that are not fully shown yet. */
  protected abstract get isShowingReplies(): boolean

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
    this.react(
      () => this.inputText,
      (text) => this.kept?.keepTyped(text),
    )
    // Not in the step that shows a new message.
    this.react(
      () => this.items,
      () => this.keepSaid(),
      { delay: 1 },
    )
  }
  override onClose() {
    this.sendSaid()
    this.keepSaid()
    this.dismissMessageToolbar()
    super.onClose()
  }

  // What the user says is kept until the back end has it

  /** Brings back what was typed and said here before. */
  protected restoreTexts() {
    const { partnerId, event } = this
    if (!partnerId) return
    this.kept = conversationTexts(event, partnerId)
    this.leaveOthers = this.own(
      this.kept.onTypedElsewhere((typed) => {
        this.inputText = typed
      }),
    )
    const { typed, said } = this.kept.restore()
    this.inputText = joinTexts([typed, this.inputText])
    this.items = [...this.items, ...said.map((line) => this.showAgain(line))]
  }
  private showAgain({ via, saidAfter, ...line }: SaidLine) {
    const item = this.show(this.ownMessage(line))
    return Object.assign(item, { via, saidAfter, isUnsent: via === undefined })
  }
  private keepSaid() {
    const said = this.unsavedLines.filter((item) => item !== this.said)
    const lineOf = ({ message, via, saidAfter }: I): SaidLine => {
      const { content = '', identical = '', chatTime = '' } = message
      return { content, identical, chatTime, saidAfter, via }
    }
    this.kept?.keepSaid(said.map(lineOf))
  }
  /** Before another conversation takes its place. */
  protected leaveTexts() {
    this.sendSaid()
    this.keepSaid()
    this.leaveOthers()
    this.kept = undefined
  }
  protected override forgetHistory() {
    super.forgetHistory()
    this.inputText = ''
    this.stopAwaiting()
  }

  protected override onFirstPage(_messages: readonly M[]) {
    this.listTopFaded = true
    this.awaitLateReply()
    // They may have been answered long ago, further up than this page reaches.
    if (this.unsavedLines.some((item) => item.hasLeft && !this.isOnItsWay(item))) void this.catchUp()
  }
  protected override onHistoryFailed() {
    this.markUnsent()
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

  // Waiting for a reply

  /** It follows from the conversation: whatever comes behind the message, or takes it away, ends the wait. */
  private get isAwaiting() {
    return !!this.awaited && this.awaited.after === this.lastItem && !this.lastItem?.isUnsent
  }
  /** Nothing has come back yet. */
  get awaitingReply() {
    return this.isAwaiting && !this.awaited?.isRead
  }
  /** Until the reply is there and fully shown, nothing more can be sent. */
  get replyInProgress() {
    return this.isAwaiting || this.isShowingReplies
  }
  protected awaitReply(patience = this.replyPatience) {
    this.stopAwaiting()
    this.awaited = { after: this.lastItem, until: steadyTime() + patience }
    // What has come behind it has ended the wait.
    this.stopWaiting = this.after(patience, () => this.awaited?.after === this.lastItem && void this.giveUpReply())
  }
  protected stopAwaiting() {
    this.stopWaiting()
    this.awaited = undefined
  }
  /** Once its answer is taken away, a message is the last one again. */
  override removeItemsFrom(item: I, inclusive: boolean) {
    this.stopAwaiting()
    super.removeItemsFrom(item, inclusive)
  }
  /** The other side has the message, even if its answer is still to come. */
  protected markRead() {
    if (this.awaited) this.awaited = { ...this.awaited, isRead: true }
  }
  private async giveUpReply() {
    this.list.glide()
    this.stopAwaiting()
    await this.catchUp()
  }
  /** The page was left or the connection broke before the reply came, and it may still be on its way. */
  private awaitLateReply() {
    const { lastItem } = this
    if (this.resent || lastItem === this.awaited?.after) return
    const age = lastItem?.isFromUser ? Date.now() - Date.parse(`${lastItem.message.chatTime?.replace(' ', 'T')}Z`) : Number.NaN
    if (age >= 0 && age < this.replyPatience) this.awaitReply(this.replyPatience - age)
  }

  // Sending

  /** What the user says now, with its tie to the back end's copy. */
  protected ownLine(content: string) {
    const now = new Date()
    return this.ownMessage({ content, chatTime: formatSecondsTime(now), identical: String(now.getTime()) })
  }
  private ownMessage(line: Pick<SaidLine, 'content' | 'chatTime' | 'identical'>) {
    return Object.assign(new this.messageType(), { ...line, createTime: line.chatTime, role: 'user', roleId: this.partnerId })
  }
  /** With the text in the input that it was made of, which goes after the frame that shows the message: so it comes sooner. */
  protected say(item: I, typed = '') {
    this.typed = typed
    item.saidAfter = this.newestSavedTime
    this.said = item
    this.changeEnd([...this.items, item], true)
    this.awaitReply()
    runAfterNextFrame(this.sendSaid)
    // An app that is left at this moment draws no more frames.
    setTimeout(this.sendSaid, frameAtMost)
  }
  /** Also before the conversation is left. */
  protected sendSaid = () => {
    const item = this.said
    if (!item) return
    this.said = undefined
    this.send(item)
    // The input gives back the room of a long text.
    this.list.glide()
    // What was typed since then stays.
    this.inputText = this.inputText.replace(this.typed, '')
    this.typed = ''
    this.onSent(item)
  }
  protected onSent(_item: I) {}
  private send(item: I) {
    const isSent = this.transmit(item)
    if (isSent) item.via = socketService.connectionId
    item.isUnsent = !isSent
    this.keepSaid()
  }
  /** Again what never reached the back end. */
  resend = async (item: I) => {
    if (!item.isUnsent || this.replyInProgress || this.resent) return
    this.resent = item
    this.stopAwaiting()
    item.isUnsent = false
    // It may have arrived though nobody heard of it.
    const isKnown = !item.hasLeft || (await this.catchUp())
    this.resent = undefined
    if (item.isSaved || !this.items.includes(item)) return
    if (!isKnown) showToast(connectError.message)
    if (!isKnown || this.replyInProgress) return this.markUnsent()
    this.changeEnd([...this.items.filter((other) => other !== item), item], true)
    this.awaitReply()
    this.send(item)
  }
  /** The connection that took it still stands, and its answer is not overdue. */
  private isOnItsWay(item: I) {
    return item === this.said || item === this.resent || (item.via === socketService.connectionId && this.awaited?.after === item)
  }
  /** What the history does not have, or could not be asked for, waits for the user. */
  private markUnsent() {
    for (const item of this.unsavedLines) if (!this.isOnItsWay(item)) item.isUnsent = true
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
    this.keepSaid()
    if (!replies.length) return
    this.hasNews = this.awayFromLatest
    this.showReplies(replies)
    void announceReplies(this, replies)
  }

  /** What was said while nobody listened, on both sides. False when it could not be asked for. */
  protected async catchUp(): Promise<boolean> {
    if (this.firstPagePending) {
      await this.loadOlderMessages()
      return !this.firstPagePending
    }
    const missed = await this.fetchMissed()
    if (missed) this.takeMessages(missed)
    if (!this.closed) this.markUnsent()
    if (missed && this.lastItem?.isUnsent) this.onUndelivered(this.lastItem)
    return !!missed
  }
  private async onForeground() {
    // Timers stand still in the background.
    if (this.awaited && steadyTime() > this.awaited.until) await this.giveUpReply()
    else await this.catchUp()
  }
  /** Nobody is typing any more. Whether what was said has arrived shows once there is a connection again. */
  private onConnectionLost() {
    if (!this.awaitingReply) return
    this.stopAwaiting()
    this.markUnsent()
    if (this.isOnScreen) showToast(connectError.message)
  }
  private async onConnected() {
    // It never left, and the user still waits for it.
    const waiting = this.lastItem?.isUnsent && !this.lastItem.hasLeft && this.awaited?.after === this.lastItem ? this.lastItem : undefined
    const isKnown = await this.catchUp()
    if (waiting) void this.resend(waiting)
    else if (isKnown) this.awaitLateReply()
  }
  /** What the user said last is not in the history. */
  protected onUndelivered(_item: I) {}
  /** Lines that the back end refuses, or that the user thinks better of, go back to the input. */
  takeBack(lines: readonly I[] = this.unsavedLines) {
    if (!lines.length) return
    this.changeEnd(this.items.filter((item) => !lines.includes(item)))
    this.inputText = joinTexts([...lines.map((item) => this.wordsOf(item)), this.inputText])
  }
}

const joinTexts = (texts: readonly (string | undefined)[]) => texts.filter(Boolean).join('\n')
