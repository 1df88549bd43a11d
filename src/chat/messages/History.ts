import { observable, observableRef } from 'mobx'
import type { ChatMessage } from '../../records/chat'
import type { ApiError, ApiResult } from '../../service/api/result'
import type { HistoryPage } from '../api'
import type { MessageItem } from './MessageItem'
import { mergeMessages } from './mergeMessages'
import { readConversation } from './ownChanges'

export interface HistorySource<M extends ChatMessage, I> {
  /** Under which the back end keeps the messages: a character's or a world's. */
  readonly partnerId: string | undefined
  /** A page of those before the given time, or of the newest ones; oldest first. */
  fetchBefore(id: string, time?: string): Promise<ApiResult<HistoryPage<M>>>
  /** All after the given time, oldest first. */
  fetchAfter(id: string, time: string): Promise<ApiResult<HistoryPage<M>>>
  show(message: M): I
  readonly closed: boolean
  onHistoryFailed(error: ApiError): void
  /** After the newest messages have come for the first time, and again once the history was forgotten. */
  onFirstPage(messages: readonly M[]): void
}

const timeOf = ({ message }: MessageItem) => message.chatTime ?? ''

/** The messages of one conversation, with a character or with the leader of a game, and the way back through them. */
export class History<M extends ChatMessage, I extends MessageItem<M>> {
  /** Oldest first. */
  @observableRef accessor items: readonly I[] = []
  @observable accessor hasOlder = true
  /** The newest messages have not arrived yet. */
  @observable accessor isPending = true
  @observable accessor hasFailed = false
  private load?: Promise<void>
  /** A new one after everything was forgotten: what was asked for before is of no use any more. */
  private beginning = {}
  /** By id, and by what ties an answer to its line. */
  private readonly takenBack = new Set<string | undefined>()

  constructor(private readonly source: HistorySource<M, I>) {}

  get lastItem() {
    return this.items.at(-1)
  }
  /** Lines that were not sent stand behind it. */
  get lastSaid() {
    return this.items.findLast((item) => !item.isUnsent)
  }
  /** Of the user, and not in the back end as far as anybody knows. */
  get undelivered() {
    return this.items.filter((item) => item.delivery !== undefined)
  }
  get newestTime() {
    return this.items.findLast((item) => item.isSaved)?.message.chatTime
  }
  /** Only messages that the back end knows have a place in its history. */
  private get oldestTime() {
    return this.items.find((item) => item.isSaved)?.message.chatTime
  }

  /** The newest messages first, then with every call an older page. */
  loadOlder = async () => {
    const { partnerId } = this.source
    if (!partnerId || !this.hasOlder) return
    this.load ??= this.loadPage(partnerId)
    await this.load
  }
  loadFirst = async () => {
    if (this.isPending) await this.loadOlder()
  }
  private async loadPage(id: string) {
    const { beginning, isPending: isFirst } = this
    let shown = this.savedIds
    const { error, data } = await readConversation(id, () => {
      shown = this.savedIds
      return this.source.fetchBefore(id, isFirst ? undefined : this.oldestTime)
    })
    if (beginning !== this.beginning || this.source.closed) return
    this.load = undefined
    this.hasFailed = !!error
    if (error) return this.source.onHistoryFailed(error)
    if (isFirst) this.dropMissing(data, shown)
    const { items, added } = mergeMessages(this.items, data.messages, 0, (message) => this.source.show(message))
    this.items = items
    this.hasOlder = data.isFull && added.length > 0
    this.isPending = false
    if (isFirst) this.source.onFirstPage(data.messages)
  }
  /** It is known that the back end has nothing. */
  beginEmpty() {
    this.hasOlder = false
    this.isPending = false
    this.source.onFirstPage([])
  }

  /** Adds what the back end has from now on; what the user could not send yet stays last. Yields what was not there before. */
  add(messages: readonly M[]): I[] {
    const end = this.items.findLastIndex((item) => !item.isUnsent) + 1
    return this.merge(messages, end)
  }
  private merge(messages: readonly M[], place: number) {
    const oldest = (this.hasOlder && this.oldestTime) || ''
    const isLoaded = ({ chatTime }: M) => !chatTime || chatTime >= oldest
    const { items, added } = mergeMessages(this.items, messages.filter(isLoaded), place, (message) => this.source.show(message))
    // What stands further up comes with its page. A line of the user among it has arrived, and is no longer one of the last.
    const further = new Set(messages.flatMap((message) => (isLoaded(message) ? [] : (message.identical ?? []))))
    const isElsewhere = ({ isSaved, message }: I) => !isSaved && further.has(message.identical ?? '')
    const shown = further.size ? items.filter((item) => !isElsewhere(item)) : items
    if (shown.length !== this.items.length || shown.some((item, index) => item !== this.items[index])) this.items = shown
    return added
  }

  /**
   * Asks what was said, rewritten or taken back while nobody listened, or on another device. Yields what brings the newest
   * messages in line with it, which in turn yields those that were not there; nothing when the back end could not be asked.
   */
  async fetchNews(read: typeof readConversation = readConversation): Promise<(() => I[]) | undefined> {
    const { beginning } = this
    const { partnerId: id } = this.source
    if (!id) return
    let shown = this.savedIds
    const { data } = await read(id, () => {
      shown = this.savedIds
      return this.fetchNewest(id)
    })
    if (!data || beginning !== this.beginning) return
    return () => {
      this.dropMissing(data, shown)
      this.hasOlder = data.isFull && (this.hasOlder || !this.newestTime)
      const start = data.messages[0]?.chatTime ?? ''
      return this.merge(data.messages, this.items.findLastIndex((item) => item.isSaved && timeOf(item) < start) + 1)
    }
  }
  /** The newest page, and all before it back to what is on screen and to when the user's undelivered lines were said. */
  private async fetchNewest(id: string): Promise<ApiResult<HistoryPage<M>>> {
    const newest = await this.source.fetchBefore(id)
    const start = newest.data?.isFull ? newest.data.messages[0]?.chatTime : undefined
    const [from] = [this.newestTime, ...this.undelivered.map((item) => item.saidAfter)].map((time = '') => time).sort()
    if (newest.error || !start || !from || from >= start) return newest
    const { error, data } = await this.source.fetchAfter(id, from)
    if (error) return { error }
    const between = data.messages.filter(({ chatTime = '' }) => chatTime < start)
    return { data: { ...newest.data, messages: [...between, ...newest.data.messages] } }
  }
  private get savedIds() {
    return new Set(this.items.map(({ id }) => id))
  }
  /** What was shown when the page was asked for, and belongs on it, but is not there, was taken back elsewhere. */
  private dropMissing({ messages, isFull, isWhole }: HistoryPage<M>, shown: ReadonlySet<string | undefined>) {
    const start = isFull ? messages[0]?.chatTime : ''
    if (!isWhole || start === undefined) return
    const there = new Set(messages.map(({ id }) => id?.trim()))
    const isMissing = (item: I) => item.isSaved && shown.has(item.id) && !there.has(item.id) && (!start || timeOf(item) > start)
    const missing = new Set(this.items.filter(isMissing))
    // A line that was given back to be said again is still to be said.
    for (const item of missing) if (item.delivery !== undefined) missing.delete(this.unsave(item))
    if (!missing.size) return
    for (const item of missing) item.close()
    this.items = this.items.filter((item) => !missing.has(item))
  }
  /** The back end has given a line back. */
  unsave(item: I) {
    item.id = undefined
    item.message.id = undefined
    return item
  }

  /** Takes an item and all that follows it out of the conversation, or only what follows. What was never sent stays. */
  cut(item: I, inclusive: boolean) {
    const index = this.items.indexOf(item)
    if (index < 0) return
    const end = inclusive ? index : index + 1
    const after = this.items.slice(end)
    for (const removed of after) {
      if (removed.isUnsent) continue
      this.disown(removed)
      removed.close()
    }
    this.items = [...this.items.slice(0, end), ...after.filter((other) => other.isUnsent)]
  }
  /** What still comes of it is not to be taken for something new. */
  disown({ id, isFromUser, message }: I) {
    this.takenBack.add(id).add(isFromUser ? message.identical : undefined)
  }
  /** It answers or repeats what is gone by now. The back end may have dropped it too, or kept it. */
  isOfTakenBack({ id, identical }: M) {
    return (!!id && this.takenBack.has(id)) || (!!identical && this.takenBack.has(identical))
  }
  forget() {
    this.close()
    this.items = []
    this.hasOlder = true
    this.isPending = true
    this.hasFailed = false
    this.load = undefined
    this.beginning = {}
  }
  close() {
    for (const item of this.items) item.close()
  }
}
