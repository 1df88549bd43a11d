import { observable, observableShallow } from 'mobx'
import { Controller } from '../../kit/controller'
import type { PageData } from '../../service/api/envelope'
import { type ApiResult, unknownError } from '../../service/api/result'
import { showToast } from '../feedback/toast'

export type PageStatus = 'STATUS_CONTENT' | 'STATUS_LOADING' | 'STATUS_EMPTY' | 'STATUS_ERROR'

interface LoadOnceOptions {
  /** Loads whatever was loaded before. */
  force?: boolean
  /** Loads only what the user has already seen. */
  refreshIfLoaded?: boolean
}

/** A list that the back end delivers in numbered pages. Page 1 replaces the items, later pages are added to them. */
export abstract class PagedListController<T> extends Controller {
  @observableShallow accessor items: T[] = []
  @observable accessor status: PageStatus = 'STATUS_LOADING'
  @observable accessor totalCount = 0
  /** The last page reported a next one. */
  @observable accessor hasMore = false
  /** The last page among the items. */
  pageNumber = 1
  /** The first load was asked for. */
  loaded = false
  /**
   * On: the items stay on screen while their first page is asked for again, and a first load that fails ends in
   * STATUS_ERROR.
   */
  protected readonly isSteady: boolean = false
  private running?: { pageNumber: number; end: Promise<void> }
  /** An item left the list, so the back end's pages no longer begin where the next one would. */
  private isShifted = false

  protected abstract fetchPage(pageNumber: number): Promise<ApiResult<PageData<T>>>
  /** False, for instance while an id is missing, empties the list without a request. */
  protected canLoad() {
    return true
  }
  protected firstLoad() {
    return this.refreshFirstPage()
  }
  /** What an item is known by; one without it is never taken for another. */
  protected idOf(item: T): unknown {
    return (item as { id?: unknown }).id
  }
  /** An item that moved down while the list was loading comes again in a later page. */
  private withoutRepeats(items: readonly T[]): T[] {
    const known = new Map<unknown, T>()
    for (const item of items) known.set(this.idOf(item) ?? Symbol(), item)
    return [...known.values()]
  }

  /** What a tab calls each time it is shown. */
  async loadOnce({ force, refreshIfLoaded }: LoadOnceOptions = {}) {
    const wasLoaded = this.loaded
    if (refreshIfLoaded && !force && !wasLoaded) return
    this.loaded = true
    if (force || refreshIfLoaded) await this.refreshFirstPage()
    else if (!wasLoaded) await this.firstLoad()
  }

  /** Asks anew even while another load runs, whose page is then dropped: the filter may have changed since. */
  refreshFirstPage = () => this.run(1)
  /** Everything the user has loaded so far, exchanged in one step, so that nothing moves away under them. */
  refreshShownPages = () => this.run(1, this.pageNumber)

  /** For another question, such as a new filter: what answered the old one goes at once. */
  startOver = () => {
    this.items = []
    return this.refreshFirstPage()
  }

  /** After a next page that is still on its way comes the one behind it. */
  loadNextPage = async (): Promise<void> => {
    const { running } = this
    if (!this.hasMore || (running?.pageNumber === 1 && !this.isSteady)) return
    const next = this.pageNumber + 1
    if (!running) return this.run(this.isShifted ? 1 : next, next)
    await running.end
    return this.loadNextPage()
  }

  /** Takes another copy of an item, which was changed elsewhere. False when the list does not hold it. */
  replaceItem(item: T): boolean {
    const id = this.idOf(item)
    const index = id === undefined ? -1 : this.items.findIndex((other) => this.idOf(other) === id)
    if (index >= 0) this.items[index] = item
    return index >= 0
  }
  /** One that the back end has just put at the front of the list. */
  protected addItem(item: T) {
    if (this.replaceItem(item)) return
    this.items.unshift(item)
    this.totalCount++
    this.status = 'STATUS_CONTENT'
    // A load that is under way may not know it yet.
    if (this.running) void this.refreshShownPages()
  }
  /** After the back end has deleted it. A refresh may have brought another copy of it meanwhile. */
  protected removeItem(item: T) {
    const id = this.idOf(item)
    const index = this.items.findIndex((other) => other === item || (id !== undefined && this.idOf(other) === id))
    if (index < 0) return
    this.items.splice(index, 1)
    this.isShifted = true
    // A load that is under way may still bring it back.
    if (this.running || !this.items.length) void this.refreshShownPages()
  }

  private async run(first: number, last = first) {
    const running = { pageNumber: first, end: this.loadPages(first, last) }
    this.running = running
    await running.end
    if (this.running === running) this.running = undefined
  }
  private async loadPages(first: number, last: number) {
    const turn = this.latest('page')
    if (!this.canLoad()) return this.empty()
    const staysShown = this.items.length > 0 && (this.isSteady || last > 1)
    if (first === 1 && !staysShown) this.status = 'STATUS_LOADING'
    const result = await this.fetchPages(first, last).catch((error) => {
      console.error(error)
      return { error: unknownError }
    })
    if (!turn.current) return
    if (result.error) showToast(result.error.message)
    else this.take(first, result.data)
    if (this.items.length) this.status = 'STATUS_CONTENT'
    else this.status = result.error && this.isSteady ? 'STATUS_ERROR' : 'STATUS_EMPTY'
    if (this.status === 'STATUS_ERROR') this.whenOnline(() => turn.current && void this.refreshFirstPage())
  }
  private async fetchPages(first: number, last: number): Promise<ApiResult<PageData<T>>> {
    const list: T[] = []
    for (let pageNum = first; ; pageNum++) {
      const result = await this.fetchPage(pageNum)
      if (result.error) return result
      list.push(...result.data.list)
      if (pageNum >= last || !result.data.hasNextPage) return { data: { ...result.data, list, pageNum } }
    }
  }
  private take(first: number, { list, total = 0, hasNextPage = false, pageNum = first }: PageData<T>) {
    this.totalCount = total
    this.hasMore = hasNextPage
    this.pageNumber = pageNum
    this.items = this.withoutRepeats(first === 1 ? list : [...this.items, ...list])
    if (first === 1) this.isShifted = false
  }
  private empty() {
    this.totalCount = 0
    this.pageNumber = 1
    this.items = []
    this.status = 'STATUS_EMPTY'
  }
}
