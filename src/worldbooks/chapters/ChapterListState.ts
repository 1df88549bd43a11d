import { computed, observable } from 'mobx'
import { Controller } from '../../kit/controller'
import { CocChapter } from '../../records/cocChapter'
import type { HeldRecord } from '../../service/heldRecords'
import { PagedListController, type PageStatus } from '../../ui/lists/PagedListController'
import { fetchCocChapterPage } from './api'

/** The chapters before or after the player's place, nearest first. */
class ChapterPages extends PagedListController<CocChapter> {
  constructor(
    private readonly worldBookId: string,
    private readonly pageSize: number,
    private readonly up: boolean,
  ) {
    super()
  }
  protected override async fetchPage(pageNum: number) {
    const { worldBookId, pageSize, up } = this
    const reply = await fetchCocChapterPage({ worldBookId, pageNum, pageSize, up })
    if (up) reply.data?.list.reverse()
    return reply
  }
  protected override belongs(record: HeldRecord) {
    return record instanceof CocChapter && record.roleId === this.worldBookId ? true : undefined
  }
  /** Also tries again if the first page has failed. */
  loadMore = () => (this.status === 'STATUS_ERROR' ? this.refreshFirstPage() : this.loadNextPage())
}

/** The chapters of a COC world book, which load from the one that the player has reached in both directions. */
export class ChapterListState extends Controller {
  readonly earlier: ChapterPages
  readonly later: ChapterPages
  @observable accessor isLoadingEarlier = false
  /** The number of chapters according to the world, used until both sides have loaded. */
  @observable accessor knownCount = 0
  @observable private accessor wasLoaded = false
  private wasAsked = false

  constructor(worldBookId: string, pageSize = 10) {
    super()
    this.earlier = this.child(new ChapterPages(worldBookId, pageSize, true))
    this.later = this.child(new ChapterPages(worldBookId, pageSize, false))
  }

  /** In the order of the story. For users who are not signed in, both sides have the same chapters. */
  @computed get chapters(): readonly CocChapter[] {
    const later = new Set(this.later.items.map(({ id }) => id))
    return [...this.earlier.items.filter(({ id }) => !later.has(id)).reverse(), ...this.later.items]
  }
  /** The chapter that the player is in. */
  get reached(): CocChapter | undefined {
    return this.later.items[0]
  }
  get count() {
    const { earlier, later, knownCount } = this
    const told = earlier.totalCount + later.totalCount
    const isWhole = [earlier, later].every(({ status }) => status === 'STATUS_CONTENT' || status === 'STATUS_EMPTY')
    return isWhole ? told : Math.max(told, knownCount)
  }
  get status(): PageStatus {
    const sides = [this.earlier.status, this.later.status]
    const isLoading = sides.includes('STATUS_LOADING')
    if (isLoading && !this.wasLoaded) return 'STATUS_LOADING'
    if (this.chapters.length) return 'STATUS_CONTENT'
    if (isLoading) return 'STATUS_LOADING'
    return sides.includes('STATUS_ERROR') ? 'STATUS_ERROR' : 'STATUS_EMPTY'
  }
  /** The first chapter to show: the one before the player's place. */
  get startIndex() {
    return Math.max(0, this.chapters.length - this.later.items.length - 1)
  }

  loadOnce = async () => {
    if (!this.wasAsked) await this.load()
  }
  /** Also called when the player has moved on to another chapter. */
  load = async () => {
    this.wasAsked = true
    await Promise.all([this.later.refreshFirstPage(), this.earlier.refreshFirstPage()])
    this.wasLoaded = true
  }
  get hasEarlier() {
    return this.earlier.hasMore || this.earlier.status === 'STATUS_ERROR'
  }
  get hasLater() {
    return this.later.hasMore || this.later.status === 'STATUS_ERROR'
  }
  loadLater = () => this.later.loadMore()
  loadEarlier = async () => {
    if (!this.hasEarlier || this.isLoadingEarlier) return
    this.isLoadingEarlier = true
    await this.earlier.loadMore()
    this.isLoadingEarlier = false
  }
}
