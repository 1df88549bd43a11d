import { observable, observableRef } from 'mobx'
import { currentLocale } from '../../i18n/translate'
import { Controller } from '../../kit/controller'
import type { CharacterCategory } from '../../records/characterParts'
import type { PageData } from '../../service/api/envelope'
import type { ApiResult } from '../../service/api/result'
import { PagedListController } from '../../ui/lists/PagedListController'
import { TabController } from '../../ui/panels/TabController'
import type { CategoryListController } from './CategoryListController'
import { type CategorySource, fetchCategoriesCached } from './categories'

const languageDelay = 100

class RecommendedRow<T> extends PagedListController<T> {
  protected override readonly isSteady = true
  constructor(protected readonly fetchPage: (pageNumber: number) => Promise<ApiResult<PageData<T>>>) {
    super()
  }
}

/** All public creations of one kind: the recommended ones, and a list for each category. */
export abstract class IndexController<T, F extends string = string> extends Controller {
  protected abstract readonly source: CategorySource
  protected abstract fetchRecommended(pageNumber: number): Promise<ApiResult<PageData<T>>>
  protected abstract makeList(category?: CharacterCategory): CategoryListController<T>

  @observable accessor filter = 'all' as F
  /** The first one holds all categories, and is there at once. */
  @observableRef accessor lists: readonly CategoryListController<T>[] = []
  readonly recommended = new RecommendedRow<T>((pageNumber) => this.fetchRecommended(pageNumber))
  readonly tabs = new TabController(1, (_, index) => void this.lists[index]?.loadOnce())

  override onInit() {
    this.recommended.start()
    this.lists = [this.startList()]
    void this.currentList?.loadOnce()
    void this.recommended.loadOnce()
    void this.loadCategories()
    this.react(currentLocale, () => this.after(languageDelay, () => this.reload()))
    // The categories may have been given up without a connection; whatever arrives then says that it is back.
    this.react(
      () => this.recommended.status === 'STATUS_CONTENT',
      (isThere) => isThere && this.loadMissingCategories(),
    )
  }
  override onClose() {
    for (const list of [this.recommended, ...this.lists]) list.close()
  }

  get currentList() {
    return this.lists[this.tabs.index]
  }
  setFilter = (filter: F) => {
    this.filter = filter
  }
  loadMore = () => this.currentList?.loadNextPage()
  private loadMissingCategories() {
    if (this.lists.length === 1) void this.loadCategories()
  }
  refresh = () => {
    this.loadMissingCategories()
    return Promise.all([this.recommended.refreshFirstPage(), this.currentList?.refreshFirstPage()])
  }
  /** In another language. */
  private reload() {
    void this.recommended.refreshFirstPage()
    void this.lists[0]?.loadOnce({ refreshIfLoaded: true })
    void this.loadCategories({ force: true })
  }

  private async loadCategories(options?: { force: boolean }) {
    const turn = this.latest('categories')
    const categories = await fetchCategoriesCached(this.source, options)
    if (turn.current) this.showCategories(categories)
  }
  private showCategories(categories: readonly CharacterCategory[]) {
    const [all, ...old] = this.lists
    if (!all || (!old.length && !categories.length)) return
    const chosen = this.currentList?.category?.id
    for (const list of old) list.close()
    this.lists = [all, ...categories.map((category) => this.startList(category))]
    const index = this.lists.findIndex(({ category }) => category?.id === chosen)
    this.tabs.reset(this.lists.length, Math.max(0, index))
  }
  private startList(category?: CharacterCategory) {
    const list = this.makeList(category)
    list.start()
    return list
  }
}
