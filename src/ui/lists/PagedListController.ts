import { observable, observableShallow } from 'mobx'
import type { PageData } from '../../app/api/envelope'
import { type ApiResult, unknownError } from '../../app/api/result'
import { Controller } from '../../kit/controller'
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
  private running?: { pageNumber: number; end: Promise<void> }

  protected abstract fetchPage(pageNumber: number): Promise<ApiResult<PageData<T>>>
  /** False, for instance while an id is missing, empties the list without a request. */
  protected canLoad() {
    return true
  }
  protected firstLoad() {
    return this.refreshFirstPage()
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

  /** After a next page that is still on its way comes the one behind it. */
  loadNextPage = async (): Promise<void> => {
    const { running } = this
    if (!this.hasMore || running?.pageNumber === 1) return
    if (!running) return this.run(this.pageNumber + 1)
    await running.end
    return this.loadNextPage()
  }

  private async run(pageNumber: number) {
    const running = { pageNumber, end: this.loadPage(pageNumber) }
    this.running = running
    await running.end
    if (this.running === running) this.running = undefined
  }
  private async loadPage(pageNumber: number) {
    const turn = this.latest('page')
    if (!this.canLoad()) return this.empty()
    if (pageNumber === 1) this.status = 'STATUS_LOADING'
    const result = await this.fetchPage(pageNumber).catch((error) => {
      console.error(error)
      return { error: unknownError }
    })
    if (!turn.current) return
    if (result.error) showToast(result.error.message)
    else this.take(pageNumber, result.data)
    this.status = this.items.length ? 'STATUS_CONTENT' : 'STATUS_EMPTY'
  }
  private take(pageNumber: number, { list, total = 0, hasNextPage = false }: PageData<T>) {
    this.totalCount = total
    this.hasMore = hasNextPage
    this.pageNumber = pageNumber
    if (pageNumber === 1) this.items = list
    else this.items.push(...list)
  }
  private empty() {
    this.totalCount = 0
    this.pageNumber = 1
    this.items = []
    this.status = 'STATUS_EMPTY'
  }
}
