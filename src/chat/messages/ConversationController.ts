import { timeOf } from '../../i18n/dates'
import { isNotBlank } from '../../kit/text'
import { foreground } from '../../phone/lifecycle'
import type { ChatMessage } from '../../records/chat'
import { blockedNotice } from '../../records/labels'
import type { RecordClass } from '../../records/record'
import type { UserRecord } from '../../records/user'
import { type ApiError, type ApiResult, connectError, unknownError } from '../../service/api/result'
import { sendAsSeen } from '../../service/api/sendAsSeen'
import { postAppEvent } from '../../service/events'
import { holdRecords, noteChange } from '../../service/heldRecords'
import { AppController } from '../../session/AppController'
import type { SocketEventOut } from '../../session/socketEvents'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { closeMessageOperationsMenu } from '../../ui/overlays/messageMenu'
import type { HistoryPage } from '../api'
import { announceReplies } from './announceReplies'
import { deleteMessages, isBeingDeleted, untilDeleted } from './deletions'
import { chatErrorText } from './errorTexts'
import { History, type News } from './History'
import type { MessageItem } from './MessageItem'
import { Outbox } from './Outbox'
import { changeConversation, changedConversations } from './ownChanges'
import { ReadingPlace } from './ReadingPlace'
import { ReplyWait } from './ReplyWait'

const focusDelay = 150

/**
 * A chat or a play that the user takes part in. `history` holds its messages, `reading` the place that the user has
 * scrolled to, `outbox` what the user types and says, and `wait` tells whether a reply is still expected.
 */
export abstract class ConversationController<M extends ChatMessage, I extends MessageItem<M>> extends AppController {
  readonly history: History<M, I> = new History<M, I>(this)
  readonly reading: ReadingPlace<M, I> = new ReadingPlace(this.history)
  readonly outbox: Outbox<M, I> = new Outbox<M, I>(this)
  readonly wait = new ReplyWait(this)

  abstract readonly event: SocketEventOut
  abstract readonly messageType: RecordClass<M>
  /** How long a reply may take, in milliseconds. */
  protected abstract readonly replyPatience: number
  abstract get partnerId(): string | undefined
  /** Who has made the character or world. */
  protected abstract get creator(): UserRecord | undefined
  abstract fetchBefore(id: string, time?: string): Promise<ApiResult<HistoryPage<M>>>
  abstract fetchAfter(id: string, time: string): Promise<ApiResult<HistoryPage<M>>>
  /** Makes the item that shows a message. */
  abstract show(message: M): I
  abstract transmit(item: I): boolean
  onSent(_item: I) {}
  abstract wordsOf(item: I): string | undefined
  abstract tellLists(): void
  /** `isLive` is false for replies that were missed, and read from the history later. */
  protected abstract showReplies(replies: readonly I[], isLive: boolean): void
  /** Some replies have arrived and are still being revealed. */
  protected abstract get isShowingReplies(): boolean
  /** The newest messages are the same as the back end's. */
  protected onUpdated() {}

  get items() {
    return this.history.items
  }
  get lastItem() {
    return this.history.lastItem
  }
  /** Something is still missing without which the conversation cannot go on, such as its newest messages. */
  get isStarting() {
    return this.history.isPending
  }
  get startFailed() {
    return this.history.hasFailed
  }
  async startAgain() {
    await this.history.loadOlder()
  }
  /** Errors are only shown for a conversation that the user is looking at. */
  get isOnScreen() {
    return !this.closed
  }
  tell(error: ApiError) {
    if (this.isOnScreen) showToast(chatErrorText(error))
  }
  /** Runs the function, unless one of the two has blocked the other. The user is told so. */
  runUnlessBlocked<T>(run: () => T): T | undefined {
    const notice = blockedNotice(this.creator?.blockState)
    if (!notice) return run()
    showToast(notice)
  }

  override onInit() {
    holdRecords(this, { reread: this.readNews })
    this.onEvent('socketIOConnected', () => void this.onConnected())
    this.onEvent('socketIOConnectError', () => this.onConnectionLost())
    this.own(foreground.listen(() => void this.onForeground()))
    this.own(changedConversations.listen(({ id, by }) => id && id === this.partnerId && by !== this && void this.update()))
    this.onEvent('messageToolBarNeedDismiss', closeMessageOperationsMenu)
    // A moment later, so that writing to the phone's storage does not delay the frame that shows a new message.
    this.react(
      () => this.items,
      () => this.outbox.keep(),
      { delay: 1 },
    )
  }
  override onClose() {
    this.outbox.close()
    this.dismissMessageToolbar()
    this.history.close()
  }
  /** Called before another conversation is shown in its place. */
  protected putAside() {
    this.outbox.putAside()
    this.forget()
  }
  protected forget() {
    this.history.forget()
    this.reading.forget()
    this.wait.leave()
  }
  /** The back end has deleted the conversation. Lines that never reached it go back to the input. */
  beginAnew() {
    if (this.closed) return
    this.outbox.takeBack(this.history.undelivered.filter((item) => item.isUnsent || item.delivery === 'checking'))
    const [first] = this.items
    if (first) this.history.cut(first, true)
    this.forget()
    this.outbox.keep()
    this.history.beginEmpty()
    this.tellLists()
  }

  onFirstPage(_messages: readonly M[]) {
    this.outbox.showSaid()
    this.reading.toLatest()
    this.reading.readsOn = true
    this.awaitLateReply()
    // The reply may have come just before. Lines that wait to be sent may have been answered long ago, further up than this page
    // reaches.
    if (this.wait.isOn || this.lastItem?.isUnsent || this.outbox.doubtful.length) void this.update()
    void this.followDeletion()
  }
  /** Nobody tells when the back end has carried out a deletion that was asked for in an earlier run of the app. */
  private async followDeletion() {
    if (isBeingDeleted(this.partnerId) && (await untilDeleted(this.partnerId))) void this.update()
  }
  onHistoryFailed(error: ApiError) {
    this.outbox.markUnsent()
    this.tell(error)
  }

  // The input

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
    return !!this.partnerId && this.inputText !== '' && !this.replyInProgress && !this.awaitingReply
  }
  resend = (item: I) => this.outbox.resend(item)

  // Waiting for a reply

  /** No reply has come yet, perhaps because the line could not leave before an earlier change was finished. */
  get awaitingReply() {
    return this.wait.isUnheard || this.lastItem?.delivery === 'checking'
  }
  /** Until the reply is there and fully shown, nothing more can be sent. */
  get replyInProgress() {
    return this.wait.isOn || this.isShowingReplies
  }
  awaitReply(patience = this.replyPatience) {
    this.wait.begin(patience)
  }
  onOverdue() {
    this.reading.list.glide()
    void this.update()
  }
  /** Waits for a reply that may still come, after the page was left or the connection broke. */
  private awaitLateReply() {
    const { lastSaid } = this.history
    if (!lastSaid || lastSaid.delivery === 'checking' || this.wait.isFor(lastSaid)) return
    // The phone's clock may be a little behind.
    const age = lastSaid.isFromUser ? Math.abs(Date.now() - timeOf(lastSaid.message.chatTime)) : Number.POSITIVE_INFINITY
    // Where another reply was asked for, the first one had come.
    const patience = ReplyWait.timeLeft(lastSaid) ?? this.replyPatience - age
    if (patience > 0) this.awaitReply(patience)
  }

  // What comes back

  protected handleReplies(messages: readonly M[]): void {
    const id = this.partnerId
    const own = messages.filter((message) => id && message.roleId === id)
    if (!own.length) return
    this.dismissMessageToolbar()
    // A late reply to a message that was taken back. Only the back end knows whether that message still exists.
    if (own.some((message) => this.history.isOfTakenBack(message))) return void this.update()
    this.takeIn(
      this.reading.follow(() => this.history.add(own)),
      true,
    )
    // An earlier line seems to have been lost, though its connection still stands.
    if (this.outbox.doubtful.length) void this.update()
  }
  private takeIn(added: readonly I[], isLive = false) {
    this.outbox.keep()
    const replies = added.filter((item) => !item.isFromUser)
    if (!replies.length || this.closed) return
    this.reading.onReplies()
    this.showReplies(replies, isLive)
    void announceReplies(this, replies)
  }

  /** Compares the newest messages with the back end's, and once more a moment later. False when it could not be asked. */
  async update(): Promise<boolean> {
    const { history } = this
    if (history.isPending) {
      await history.loadFirst()
      return !history.isPending
    }
    noteChange()
    return this.readNews()
  }
  private readonly readNews = async () => {
    // Another conversation may be shown by now, whose first messages are still on their way.
    if (this.history.isPending) return false
    const news = await this.history.fetchNews()
    return !this.closed && this.takeNews(news)
  }
  /** The same inside `changeConversation`, whose end `update` would wait for. It also works once the page has closed. */
  async updateInChange(): Promise<boolean> {
    const { history } = this
    return !history.isPending && this.takeNews(await history.fetchNews((_id, ask) => ask()))
  }
  private takeNews(news: News<I> | undefined): boolean {
    const { history, outbox, lastItem } = this
    const hadMessages = !!history.newestTime
    const seemedLost = lastItem?.isUnsent || lastItem?.delivery === 'checking'
    if (news) this.takeIn(this.reading.follow(news.take))
    outbox.markUnsent(news?.since)
    if (!news) return false
    // All of it was deleted: on another device, or from here by a request whose reply was lost.
    if (hadMessages && !history.newestTime) this.beginAnew()
    else this.onUpdated()
    // The last line has arrived after all, so its reply may still come.
    if (seemedLost && lastItem === this.lastItem && lastItem?.isSaved) this.awaitLateReply()
    return true
  }
  private async onForeground() {
    if (this.wait.isOverdue) this.wait.end()
    await this.update()
  }
  /** Hides the typing indicator. Whether the last message has arrived is checked when there is a connection again. */
  private onConnectionLost() {
    if (!this.awaitingReply) return
    this.wait.end()
    this.outbox.markUnsent()
    this.tell(connectError)
  }
  private async onConnected() {
    // Without a connection the last line could not leave. The user still waits for its answer, so it is sent now.
    const waiting = this.lastItem?.isUnsent && this.wait.isFor(this.lastItem) ? this.lastItem : undefined
    if (!(await this.update())) return
    this.wait.doubt()
    if (waiting?.isUnsent) void this.resend(waiting)
    else this.awaitLateReply()
  }

  // Changing what the back end has

  /** Sends a request that changes the conversation in the back end. Yields the error when it failed. */
  async change(request: () => Promise<ApiResult<undefined>>): Promise<ApiError | undefined> {
    const send = async () => {
      await this.history.loadFirst()
      return changeConversation(this.partnerId ?? '', request)
    }
    const { error } = await whileLoading(send())
    // It may have been refused because another device has changed the same.
    if (error) void this.update()
    else changedConversations.emit({ id: this.partnerId, by: this })
    return error
  }
  /** For `change`: sends the request only if there are no other messages, or none from this item on, than those that the user sees now. */
  ifAsSeen(request: () => Promise<ApiResult<undefined>>, from?: I): () => Promise<ApiResult<undefined>> {
    const concerned = () => this.items.slice(from && Math.max(0, this.items.indexOf(from)))
    // An answer has the `identical` of its line, and goes with it.
    const seen = new Set<unknown>(concerned().flatMap((item) => [item, item.message.identical || item]))
    // Lines that only this phone has are not deleted. What has no `identical` was asked for by nobody: a note of the back end's own.
    const isOfDevice = ({ isSaved, isFromUser, message }: I) => isSaved && (isFromUser || !!message.identical)
    const wasEmpty = !this.history.newest
    const asSeen = {
      what: `delete ${from?.id ?? this.partnerId}`,
      read: async () => ((await this.updateInChange()) ? { data: concerned() } : { error: connectError }),
      // If all of it is gone, the conversation has begun anew.
      isAsSeen: (items: readonly I[]) =>
        (wasEmpty || !!this.history.newest) &&
        items.every((item) => seen.has(item) || seen.has(item.message.identical) || !isOfDevice(item)),
    }
    return () => sendAsSeen(asSeen, request)
  }
  /** Removes an item and everything after it from the conversation, or only what comes after it. */
  async takeAway(item: I, inclusive: boolean, request: (message: M) => Promise<ApiResult<undefined>>): Promise<ApiError | undefined> {
    // What is named can be deleted only once. What comes after it may be new by then.
    const again = inclusive && this.ifAsSeen(() => this.askAbout(item, request), item)
    const send = (named: M) => this.sendDeletion(() => request(named), inclusive ? named : undefined, again)
    const error = await this.change(this.ifAsSeen(() => this.askAbout(item, send), item))
    if (error) return error
    this.wait.end()
    this.reading.follow(() => this.history.cut(item, inclusive))
    this.tellLists()
    if (!this.history.newestTime) void this.history.loadOlder()
  }
  /** For `change`: sends a request that deletes this message and perhaps others. `again` as for `removeOnce`. */
  sendDeletion(
    request: () => Promise<ApiResult<undefined>>,
    message = this.history.newest,
    again: typeof request | false = false,
  ): Promise<ApiResult<undefined>> {
    return message ? deleteMessages(this.partnerId, message, request, again) : request()
  }
  get conversationId() {
    return this.items.find(({ message }) => isNotBlank(message.conversationId))?.message.conversationId
  }
  /** For `change`: sends a request about a message with its `conversationId`, which some replies leave out. */
  async askAbout(item: I, request: (message: M) => Promise<ApiResult<undefined>>): Promise<ApiResult<undefined>> {
    const { message } = item
    if (!isNotBlank(message.conversationId) && !this.conversationId) await this.updateInChange()
    if (!isNotBlank(message.conversationId)) message.conversationId = this.conversationId
    return item.isSaved && isNotBlank(message.conversationId) ? request(message) : { error: unknownError }
  }
}
