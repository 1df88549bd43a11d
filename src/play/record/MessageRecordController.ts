import { observable, observableRef } from 'mobx'
import type { HistoryPage } from '../../chat/api'
import { RichChatMessage } from '../../records/chat'
import type { MessageRecordSort } from '../../records/enums'
import type { WorldBookRecord } from '../../records/worldBook'
import { AppController } from '../../session/AppController'
import { showToast } from '../../ui/feedback/toast'
import { KeyedListController } from '../../ui/lists/KeyedListController'
import type { PageStatus } from '../../ui/lists/PagedListController'
import { fetchPlayedFrom, fetchPlayHistory } from '../api'
import { CocItem, followPictures } from '../coc/CocItem'

/** Lines are short, so more than one page is needed to fill the screen. */
const firstLines = 20
/** Closer to the beginning than this many pixels, the list loads earlier messages. */
const loadBefore = 600

/** All that was told and done in a story, read from its end or from its beginning. */
export class MessageRecordController extends AppController {
  @observable accessor sort: MessageRecordSort = 'latest'
  /** In the order of the story. */
  @observableRef accessor items: readonly CocItem[] = []
  @observable accessor hasMore = true
  @observable accessor isLoading = false
  @observable accessor hasFailed = false
  readonly list = new KeyedListController()
  /** The time of the farthest message that was loaded, including those that are not shown. */
  private reached?: string
  private load?: Promise<void>

  constructor(private readonly worldBook: WorldBookRecord) {
    super()
  }
  override onInit() {
    this.own(followPictures(() => this.items))
    void this.loadMore()
  }

  get status(): PageStatus {
    if (this.items.length) return 'STATUS_CONTENT'
    if (this.hasFailed) return 'STATUS_ERROR'
    return this.hasMore ? 'STATUS_LOADING' : 'STATUS_EMPTY'
  }
  changeSort = (sort: MessageRecordSort) => {
    if (sort === this.sort) return
    this.sort = sort
    this.items = []
    this.hasMore = true
    this.reached = undefined
    this.load = undefined
    void this.loadMore()
  }

  /** Loads the next messages, in the direction of reading. */
  loadMore = async () => {
    if (!this.hasMore) return
    this.load ??= this.loadPages()
    await this.load
  }
  private async loadPages() {
    const turn = this.latest('page')
    this.isLoading = true
    this.hasFailed = false
    // A page may contain no visible message.
    const wanted = this.items.length ? this.items.length + 1 : firstLines
    while (this.hasMore && !this.hasFailed && this.items.length < wanted) {
      const { error, data } = await this.fetchPage()
      if (!turn.current) return
      if (error) showToast(error.message)
      this.hasFailed = !!error
      if (data) this.take(data)
    }
    this.isLoading = false
    this.load = undefined
  }
  private fetchPage() {
    const fetch = this.sort === 'latest' ? fetchPlayHistory : fetchPlayedFrom
    return fetch(RichChatMessage, this.worldBook.id ?? '', this.reached)
  }
  private take({ messages, isFull }: HistoryPage<RichChatMessage>) {
    const isBackwards = this.sort === 'latest'
    const farthest = messages.at(isBackwards ? 0 : -1)?.chatTime
    this.hasMore = isFull && !!farthest && farthest !== this.reached
    this.reached = farthest ?? this.reached
    const lines = messages.map((message) => new CocItem(message)).filter((item) => !item.isHidden)
    if (lines.length) this.items = isBackwards ? [...lines, ...this.items] : [...this.items, ...lines]
  }
  onScroll = () => {
    if (this.sort === 'latest' && this.list.offset < loadBefore && !this.hasFailed) void this.loadMore()
  }
}
