import { observable } from 'mobx'
import { translate } from '../../i18n/translate'
import { type ArgumentsOf, nav } from '../../kit/navigator'
import type { CocChapter } from '../../records/cocChapter'
import { mapData } from '../../service/api/result'
import { subscribeAppEvent } from '../../service/events'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { PagedListController } from '../../ui/lists/PagedListController'
import { ScrollController } from '../../ui/lists/ScrollController'
import { drawChapterMap, isAnyMapInWork } from '../chapterMaps'
import { fetchChapterPage, fetchRefusedChapters } from './api'

const untilPageIsBack = 350

/** An author's view of the chapters of an investigation: all of them, or those that the review has refused. */
export class ChapterManagementController extends PagedListController<CocChapter> {
  readonly scroll = new ScrollController()
  private readonly worldBookId: string
  readonly hasRefused: boolean
  @observable accessor showRejected = false
  /** The number of chapters in the world, whatever the list shows. Unknown until a page has loaded. */
  chapterCount?: number
  private nextSort = 0

  constructor({ worldBookId, chapterVerifyState }: ArgumentsOf<'/coc-world-book-chapter-management'>) {
    super()
    this.worldBookId = worldBookId
    this.hasRefused = chapterVerifyState === 'REFUSE'
  }
  override onInit() {
    this.own(subscribeAppEvent('addCocChapter', ({ cocChapter }) => this.takeNew(cocChapter)))
    void this.refreshFirstPage()
  }

  /** Sorted, because a new chapter is added to the list before the pages between may have loaded. */
  get chapters() {
    return this.items.toSorted((a, b) => a.sort - b.sort)
  }
  protected override fetchPage(pageNumber: number) {
    const fetchRefused = () => mapData(fetchRefusedChapters(this.worldBookId), (list) => ({ list, total: list.length }))
    return this.showRejected ? fetchRefused() : this.fetchAll(pageNumber)
  }
  private async fetchAll(pageNumber: number) {
    const result = await fetchChapterPage(this.worldBookId, pageNumber)
    if (result.data) {
      const { list, total = list.length } = result.data
      this.count(total, list)
    }
    return result
  }
  private count(total: number, chapters: readonly CocChapter[]) {
    this.chapterCount = total
    this.nextSort = Math.max(this.nextSort, total, ...chapters.map(({ sort }) => sort + 1))
  }

  toggleShowRejected = () => {
    this.showRejected = !this.showRejected
    this.hasMore = false
    void this.startOver()
  }
  private takeNew(chapter: CocChapter) {
    if (this.chapterCount !== undefined) this.count(this.chapterCount + 1, [chapter])
    if (this.showRejected) return
    if (this.status !== 'STATUS_CONTENT') return void this.refreshFirstPage()
    if (!this.replaceItem(chapter)) this.items.push(chapter)
    this.after(untilPageIsBack, () => this.scroll.scrollToEnd())
  }

  add = async () => {
    if (this.chapterCount === undefined) {
      const { error } = await whileLoading(this.fetchAll(1))
      if (error) return showToast(error.message)
    }
    await nav.openRoute('/coc-world-book-chapter-edit', { chapterIndex: this.nextSort, world_book_id: this.worldBookId })
  }
  edit = ({ id, sort }: CocChapter) =>
    nav.openRoute('/coc-world-book-chapter-edit', { chapterIndex: sort, world_book_id: this.worldBookId, chapterId: id })

  createMap = (chapter: CocChapter) => {
    if (isAnyMapInWork()) showToast(translate('coc_chapter_map_already_creating'))
    else void drawChapterMap(chapter, this)
  }
}
