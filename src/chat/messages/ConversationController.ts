import { runAfterNextFrame } from '../../kit/frame'
import { formatSecondsTime, isNotBlank } from '../../kit/text'
import { foreground } from '../../phone/lifecycle'
import type { ChatMessage } from '../../records/chat'
import { blockedNotice } from '../../records/labels'
import type { RecordClass } from '../../records/record'
import type { UserRecord } from '../../records/user'
import { type ApiError, type ApiResult, connectError, mayHaveArrived, unknownError } from '../../service/api/result'
import { postAppEvent } from '../../service/events'
import type { SaidLine } from '../../service/unsentTexts'
import { AppController } from '../../session/AppController'
import { socketService } from '../../session/SocketService'
import type { SocketEventOut } from '../../session/socketEvents'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { closeMessageOperationsMenu } from '../../ui/overlays/messageMenu'
import { type HistoryPage, rewindChat } from '../api'
import { announceReplies } from './announceReplies'
import { chatErrorText } from './errorTexts'
import { History, type HistorySource } from './History'
import type { MessageItem } from './MessageItem'
import { joinTexts, Outbox } from './Outbox'
import { changeConversation, isChanging, readConversation } from './ownChanges'
import { ReadingPlace } from './ReadingPlace'
import { ReplyWait } from './ReplyWait'

const focusDelay = 150
const frameAtMost = 200

/** Within a change of this phone: nothing else changes the conversation meanwhile. */
const readWithin: typeof readConversation = (_id, ask) => ask()

/** A conversation that goes on: what the user sends, what comes back, and what goes wrong between. */
export abstract class ConversationController<M extends ChatMessage, I extends MessageItem<M>>
  extends AppController
  implements HistorySource<M, I>
{
  readonly history: History<M, I> = new History<M, I>(this)
  readonly reading = new ReadingPlace(this.history)
  readonly outbox = new Outbox()
  protected readonly wait = new ReplyWait(this)
  /** Gives the connection what was just said, if anything was. Also called before the conversation is left. */
  private sendSaid = () => {}

  abstract get partnerId(): string | undefined
  abstract fetchBefore(id: string, time?: string): Promise<ApiResult<HistoryPage<M>>>
  abstract fetchAfter(id: string, time: string): Promise<ApiResult<HistoryPage<M>>>
  abstract show(message: M): I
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
  /** Lists of conversations show what was said last, which is another message now. */
  protected abstract tellLists(): void
  /** Of the character or world. */
  protected abstract get creator(): UserRecord | undefined

  get items() {
    return this.history.items
  }
  get lastItem() {
    return this.history.lastItem
  }
  /** Lines that were not sent stand behind it. */
  get lastSaid() {
    return this.items.findLast((item) => !item.isUnsent)
  }

  /** What must be there before the conversation can go on has not arrived. */
  get isStarting() {
    return this.history.isPending
  }
  get startFailed() {
    return this.history.hasFailed
  }
  async startAgain() {
    await this.history.loadOlder()
  }
  /** Out of sight, errors are not told. */
  get isOnScreen() {
    return !this.closed
  }
  /** Refuses, with a word to the user, while one of the two has blocked the other. */
  runUnlessBlocked<T>(run: () => T): T | undefined {
    const notice = blockedNotice(this.creator?.blockState)
    if (!notice) return run()
    showToast(notice)
  }

  override onInit() {
    this.onEvent('socketIOConnected', () => void this.onConnected())
    this.onEvent('socketIOConnectError', () => this.onConnectionLost())
    this.own(foreground.listen(() => void this.onForeground()))
    this.onEvent('messageToolBarNeedDismiss', closeMessageOperationsMenu)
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
    this.history.close()
    // What is still being sent again is kept to its end.
    void changeConversation(this.partnerId ?? '', async () => this.outbox.close())
  }

  // What the user types and says is kept until the back end has it

  get inputText() {
    return this.outbox.typed
  }
  onInputChanged = (text: string) => this.outbox.type(text)
  onInputFocus = () => {
    this.dismissMessageToolbar()
    if (this.reading.list.isNearEnd) this.after(focusDelay, this.reading.toLatest)
  }
  /** Closes operations that are open beside a message. */
  dismissMessageToolbar = () => postAppEvent('messageToolBarNeedDismiss')
  get canSend() {
    return !!this.partnerId && this.inputText !== '' && !this.replyInProgress
  }

  /** Brings back what was typed and said here before. */
  protected restoreTexts() {
    const { partnerId, event } = this
    if (!partnerId) return
    this.outbox.open(event, partnerId)
    this.showSaid()
  }
  private showSaid() {
    for (const line of this.outbox.said) {
      const delivery = line.via ?? 'unsent'
      const own = this.items.find(({ id, message }) => message.identical === line.identical || (id && id === line.id))
      // A page that has closed may have gone on with it.
      if (own?.delivery !== undefined) own.delivery = delivery
      if (own) continue
      const item = Object.assign(this.show(this.ownMessage(line)), { delivery, saidAfter: line.saidAfter })
      this.history.items = [...this.items, item]
    }
  }
  private keepSaid() {
    this.outbox.keep(this.history.undelivered)
  }
  /** Before another conversation takes its place. */
  protected putAside() {
    this.sendSaid()
    this.keepSaid()
    this.outbox.close()
    this.forget()
  }
  protected forget() {
    this.history.forget()
    this.reading.forget()
    this.wait.end()
  }
  /** After the back end has deleted the conversation, or its end. What never reached it goes back to the input. */
  beginAnew({ isEmpty = true } = {}) {
    this.takeBack(this.history.undelivered.filter((item) => item.isUnsent || item.delivery === 'checking'))
    const [first] = this.items
    if (first) this.history.cut(first, true)
    this.forget()
    if (isEmpty) this.history.beginEmpty()
    else void this.history.loadOlder()
    this.tellLists()
  }

  onFirstPage(_messages: readonly M[]) {
    this.showSaid()
    this.reading.toLatest()
    this.reading.readsOn = true
    this.awaitLateReply()
    // They may have been answered long ago, further up than this page reaches.
    if (this.history.undelivered.some((item) => !this.isOnItsWay(item))) void this.update()
  }
  onHistoryFailed(error: ApiError) {
    this.markUnsent()
    this.tell(error)
  }

  // Waiting for a reply

  /** Nothing has come back yet. */
  get awaitingReply() {
    return this.wait.isUnheard
  }
  /** Until the reply is there and fully shown, nothing more can be sent. */
  get replyInProgress() {
    return this.wait.isOn || this.isShowingReplies
  }
  protected awaitReply(patience = this.replyPatience) {
    this.wait.begin(patience)
  }
  onOverdue() {
    this.reading.list.glide()
    void this.update()
  }
  /** The page was left or the connection broke before the reply came, and it may still be on its way. */
  private awaitLateReply() {
    const { lastSaid } = this
    if (!lastSaid?.isFromUser || lastSaid.delivery === 'checking' || this.wait.isFor(lastSaid)) return
    const age = Date.now() - Date.parse(`${lastSaid.message.chatTime?.replace(' ', 'T')}Z`)
    if (age >= 0 && age < this.replyPatience) this.awaitReply(this.replyPatience - age)
  }

  // Sending

  /** What the user says now, with its tie to the back end's copy. */
  protected ownLine(content: string) {
    return this.ownMessage({ content, ...momentOf(new Date()) })
  }
  private ownMessage({ id, content, chatTime, identical }: SaidLine) {
    const { partnerId: roleId } = this
    return Object.assign(new this.messageType(), { id, content, chatTime, identical, createTime: chatTime, role: 'user', roleId })
  }
  /** With the text in the input that it was made of, which goes after the frame that shows the message: so it comes sooner. */
  protected say(item: I, typed = '') {
    item.saidAfter = this.history.newestTime
    item.delivery = 'leaving'
    this.showLast(item)
    this.awaitReply()
    const send = () => {
      if (this.sendSaid !== send) return
      this.sendSaid = () => {}
      this.send(item)
      // The input gives back the room of a long text.
      this.reading.list.glide()
      // What was typed since then stays.
      if (typed) this.outbox.type(this.inputText.replace(typed, ''))
    }
    this.sendSaid = send
    runAfterNextFrame(send)
    // An app that is left at this moment draws no more frames.
    setTimeout(send, frameAtMost)
  }
  private showLast(item: I) {
    const others = this.items.filter((other) => other !== item)
    this.reading.follow(() => {
      this.history.items = [...others, item]
    }, true)
  }
  private send(item: I) {
    item.delivery = this.transmit(item) ? socketService.connectionId : 'unsent'
    this.keepSaid()
    if (!item.isUnsent) this.onSent(item)
  }
  protected onSent(_item: I) {}

  /** Again what never reached the back end. */
  resend = async (item: I) => {
    if (!item.isUnsent || this.replyInProgress || this.isChecking) return
    item.delivery = 'checking'
    this.wait.end()
    await this.changeAfterNews(async (isKnown) => {
      // It may have arrived though nobody heard of it.
      if (item.delivery !== 'checking' || !this.items.includes(item)) return
      if (isKnown && !this.replyInProgress) return this.sendAgain(item)
      item.delivery = 'unsent'
      if (!isKnown) this.tell(connectError)
    })
  }
  private get isChecking() {
    return this.history.undelivered.some(({ delivery }) => delivery === 'checking')
  }
  private sendAgain(item: I) {
    this.showLast(item)
    this.awaitReply()
    this.send(item)
  }
  /**
   * A line that got no answer is taken back and said once more. Between the two only this phone has it, so it is kept as
   * one that was not sent, and the work goes on when the page closes.
   */
  protected async sayAgain(item: I) {
    this.awaitReply()
    await this.changeAfterNews(async (isKnown) => {
      // The answer may have come by now.
      if (isKnown && item !== this.lastItem) return
      if (!isKnown) return this.stayUnanswered(connectError)
      const before = item.message.copy()
      this.history.disown(item)
      Object.assign(item.message, momentOf(new Date()))
      item.delivery = 'checking'
      this.keepSaid()
      const { error } = await insist(() => rewindChat(before))
      if (!error) this.history.unsave(item)
      // Whether it is gone all the same.
      else await this.update(readWithin)
      if (!item.isSaved) return this.sendAgain(item)
      if (item.delivery === 'checking') item.delivery = 'unsent'
      this.stayUnanswered(error)
    })
  }
  private stayUnanswered(error: ApiError | undefined) {
    this.wait.end()
    this.keepSaid()
    if (error) this.tell(error)
  }
  private tell(error: ApiError) {
    if (this.isOnScreen) showToast(chatErrorText(error))
  }
  /** Runs a change with the newest state of the conversation, if that can be learned. Nothing else changes it meanwhile. */
  private async changeAfterNews(change: (isKnown: boolean) => Promise<void>) {
    await this.history.loadFirst()
    await changeConversation(this.partnerId ?? '', async () => change(await this.update(readWithin)))
  }

  /** The connection that took it still stands, and its answer is not overdue. */
  private isOnItsWay(item: I) {
    const { delivery } = item
    return delivery === 'leaving' || delivery === 'checking' || (delivery === socketService.connectionId && this.wait.isFor(item))
  }
  /** What the history does not have, or could not be asked for, waits for the user. */
  private markUnsent() {
    for (const item of this.history.undelivered) {
      if (item.isUnsent || this.isOnItsWay(item)) continue
      item.delivery = 'unsent'
      // It may still arrive, so only the user decides to send it again.
      if (this.wait.isFor(item)) this.wait.end()
      this.tellLists()
    }
  }

  // What comes back

  protected handleReplies(messages: readonly M[]): void {
    const id = this.partnerId
    const own = messages.filter((message) => id && message.roleId === id)
    if (!id || !own.length) return
    this.dismissMessageToolbar()
    // It may belong to what is just being taken back, or was before. Only the back end knows what is left of it.
    if (isChanging(id) || own.some((message) => this.history.isOfTakenBack(message))) return void this.update()
    this.takeIn(this.reading.follow(() => this.history.add(own)))
  }
  private takeIn(added: readonly I[]) {
    this.keepSaid()
    const replies = added.filter((item) => !item.isFromUser)
    if (!replies.length || this.closed) return
    this.reading.hasNews = this.reading.awayFromLatest
    this.showReplies(replies)
    void announceReplies(this, replies)
  }

  /** Learns what the back end has. False when it could not be asked. */
  async update(read = readConversation): Promise<boolean> {
    const { history } = this
    if (history.isPending) {
      if (read === readConversation) await history.loadFirst()
      return !history.isPending
    }
    const hadMessages = !!history.newestTime
    const takeNews = await history.fetchNews(read)
    if (this.closed && read === readConversation) return false
    if (takeNews) this.takeIn(this.reading.follow(takeNews))
    this.markUnsent()
    if (!takeNews) return false
    // Everything was deleted, here with a reply that was lost or on another device.
    if (hadMessages && !history.newestTime) this.beginAnew()
    else if (this.lastItem?.isUnsent) this.onUndelivered(this.lastItem)
    return true
  }
  private async onForeground() {
    if (this.wait.isOverdue) this.wait.end()
    await this.update()
  }
  /** Nobody is typing any more. Whether what was said has arrived shows once there is a connection again. */
  private onConnectionLost() {
    if (!this.awaitingReply) return
    this.wait.end()
    this.markUnsent()
    this.tell(connectError)
  }
  private async onConnected() {
    // It never left, and the user still waits for it.
    const waiting = this.lastItem?.isUnsent && this.wait.isFor(this.lastItem) ? this.lastItem : undefined
    if (!(await this.update())) return
    if (waiting?.isUnsent) void this.resend(waiting)
    else this.awaitLateReply()
  }
  /** What the user said last is not in the history. */
  protected onUndelivered(_item: I) {}

  // Taking back

  /** Lines that never arrived, and that the user thinks better of, go back to the input. */
  takeBack(lines: readonly I[]) {
    if (!lines.length) return
    this.reading.follow(() => {
      this.history.items = this.items.filter((item) => !lines.includes(item))
    })
    this.outbox.type(joinTexts([...lines.map((item) => this.wordsOf(item)), this.inputText]))
    this.tellLists()
  }
  /** So does the one that the back end has just refused, where it can be changed. Those that wait to be sent again stay. */
  protected takeBackRefused() {
    const refused = this.history.undelivered.filter((item) => typeof item.delivery === 'number' && this.wait.isFor(item))
    this.wait.end()
    this.takeBack(refused)
  }

  // Changing what the back end has

  /** Yields why it could not be done. */
  async change(request: () => Promise<ApiResult<undefined>>): Promise<ApiError | undefined> {
    const { error } = await whileLoading(changeConversation(this.partnerId ?? '', () => insist(request)))
    // What is refused may have been done on another device.
    if (error) void this.update()
    return error
  }
  /** Takes an item and all that follows it out of the conversation, or only what follows. */
  async takeAway(item: I, inclusive: boolean, request: () => Promise<ApiResult<undefined>>): Promise<ApiError | undefined> {
    const error = await this.change(request)
    if (!error) this.cut(item, inclusive)
    return error
  }
  get conversationId() {
    return this.items.find(({ message }) => isNotBlank(message.conversationId))?.message.conversationId
  }
  /** The message as the back end wants it named: with its conversation, which some replies leave out. */
  async named(item: I): Promise<M | undefined> {
    const { message } = item
    if (!isNotBlank(message.conversationId) && !this.conversationId) await whileLoading(this.update())
    if (!isNotBlank(message.conversationId)) message.conversationId = this.conversationId
    if (item.isSaved && isNotBlank(message.conversationId)) return message
    showToast(unknownError.message)
  }
  protected cut(item: I, inclusive: boolean) {
    this.wait.end()
    this.reading.follow(() => this.history.cut(item, inclusive))
    this.tellLists()
    if (!this.items.length) void this.history.loadOlder()
  }
}

/** All these requests may be repeated, so one whose reply was lost is. */
async function insist<T>(request: () => Promise<ApiResult<T>>) {
  const reply = await request()
  return reply.error && mayHaveArrived(reply.error) ? request() : reply
}
const momentOf = (now: Date) => ({ chatTime: formatSecondsTime(now), identical: String(now.getTime()) })
