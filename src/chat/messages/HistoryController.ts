import { observable, observableRef } from 'mobx'
import { translate } from '../../i18n/translate'
import type { ChatMessage } from '../../records/chat'
import { refusals } from '../../service/api/refusals'
import type { ApiError, ApiResult } from '../../service/api/result'
import { AppController } from '../../session/AppController'
import { showToast } from '../../ui/feedback/toast'
import { historyPageSize } from '../api'
import type { MessageItem } from './MessageItem'
import { MessageListController } from './MessageListController'
import { mergeMessages } from './mergeMessages'

export const blockedText = (code: number | undefined) => {
  if (code === refusals.blockedByThem) return translate('action_blocked_by_user')
  if (code === refusals.blockedByMe) return translate('action_blocked_user')
}
export const chatErrorText = (error: ApiError) => blockedText(error.code) ?? error.message

/** The messages of one conversation, with a character or with the leader of a game, and the way back through them. */
export abstract class HistoryController<M extends ChatMessage, I extends MessageItem<M>> extends AppController {
  /** Oldest first. */
  @observableRef accessor items: readonly I[] = []
  @observable accessor hasOlderMessages = true
  /** No history has arrived yet. */
  @observable accessor firstPagePending = true
  @observable accessor historyFailed = false
  readonly list = new MessageListController()
  private historyLoad?: Promise<void>
  /** How often messages were taken away. What was asked for before that may still tell of them. */
  private cuts = 0

  /** Under which the back end keeps the messages: a character's or a world's. */
  abstract get partnerId(): string | undefined
  /** A page of those before the given time, or of the newest ones; oldest first. */
  protected abstract fetchBefore(id: string, time?: string): Promise<ApiResult<M[]>>
  /** All after the given time, oldest first. */
  protected abstract fetchAfter(id: string, time: string): Promise<ApiResult<M[]>>
  protected abstract show(message: M): I
  protected onFirstPage(_messages: readonly M[]) {}
  protected onHistoryFailed() {}

  /** What must be there before the conversation can go on has not arrived. */
  get isStarting() {
    return this.firstPagePending
  }
  get startFailed() {
    return this.historyFailed
  }
  startAgain() {
    return this.loadOlderMessages()
  }

  get lastItem() {
    return this.items.at(-1)
  }
  /** Only messages that the back end knows have a place in its history. */
  private get oldestSavedMessage() {
    return this.items.find((item) => item.isSaved)?.message
  }
  protected get newestSavedTime() {
    return this.items.findLast((item) => item.isSaved)?.message.chatTime
  }
  /** Of the user, and not confirmed by the back end. */
  protected get unsavedLines() {
    return this.items.filter((item) => !item.isSaved && item.isFromUser)
  }

  /** The newest messages first, then with every call an older page. */
  loadOlderMessages = async () => {
    const { partnerId } = this
    if (!partnerId || !this.hasOlderMessages) return
    this.historyLoad ??= this.loadPage(partnerId)
    await this.historyLoad
  }
  private async loadPage(id: string) {
    const turn = this.latest('history')
    const reply = await this.fetchBefore(id, this.oldestSavedMessage?.chatTime)
    if (!turn.current) return
    this.historyLoad = undefined
    this.historyFailed = !!reply.error
    if (!reply.error) return this.takePage(reply.data)
    showToast(chatErrorText(reply.error))
    this.onHistoryFailed()
  }
  private takePage(messages: readonly M[]) {
    const isFirst = this.firstPagePending
    const { items, added } = mergeMessages(this.items, messages, 0, (message) => this.show(message))
    this.items = items
    this.hasOlderMessages = messages.length >= historyPageSize && added.length > 0
    this.firstPagePending = false
    if (!isFirst) return
    this.toLatest()
    this.onFirstPage(messages)
  }

  /** Adds what the back end has from now on; what the user could not send yet stays last. */
  protected addMessages(messages: readonly M[]): I[] {
    const oldest = this.oldestSavedMessage?.chatTime ?? ''
    const isLoaded = ({ chatTime }: M) => !chatTime || chatTime >= oldest
    const end = this.items.findLastIndex((item) => !item.isUnsent) + 1
    const { items, added } = mergeMessages(this.items, messages.filter(isLoaded), end, (message) => this.show(message))
    // What stands further up comes with its page. A line of the user among it has arrived, and is no longer one of the last.
    const further = new Set(messages.flatMap((message) => (isLoaded(message) ? [] : (message.identical ?? []))))
    const isElsewhere = ({ isSaved, message }: I) => !isSaved && further.has(message.identical ?? '')
    if (added.length || further.size) this.changeEnd(further.size ? items.filter((item) => !isElsewhere(item)) : items)
    return added
  }
  /** The list follows, unless the user is reading far above. */
  protected changeEnd(items: readonly I[], follows = this.list.isNearEnd) {
    this.list.glide()
    this.items = items
    if (follows) this.toLatest()
  }
  toLatest = () => void this.list.toLatest(this.items.length + 2)

  /** What arrived while nobody listened; none when it could not be asked for. */
  protected async fetchMissed(): Promise<readonly M[] | undefined> {
    const { partnerId } = this
    if (!partnerId || !this.items.length) return
    const { cuts } = this
    const sent = this.unsavedLines.filter((item) => item.hasLeft)
    const [from] = [this.newestSavedTime, ...sent.map((item) => item.saidAfter)].map((time = '') => time).sort()
    const reply = await (from ? this.fetchAfter(partnerId, from) : this.fetchBefore(partnerId))
    return cuts === this.cuts && !this.closed ? reply.data : undefined
  }

  /** Takes an item and all that follows it out of the conversation, or only what follows. */
  removeItemsFrom(item: I, inclusive: boolean) {
    const index = this.items.indexOf(item)
    if (index < 0) return
    this.cuts++
    const end = inclusive ? index : index + 1
    for (const removed of this.items.slice(end)) removed.close()
    this.changeEnd(this.items.slice(0, end))
    if (!this.items.length) void this.loadOlderMessages()
  }
  protected forgetHistory() {
    this.latest('history')
    this.cuts++
    for (const item of this.items) item.close()
    this.items = []
    this.hasOlderMessages = true
    this.firstPagePending = true
    this.historyFailed = false
    this.historyLoad = undefined
  }
  override onClose() {
    for (const item of this.items) item.close()
  }
}
