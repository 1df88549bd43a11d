import { observable, observableRef } from 'mobx'
import { Controller } from '../../kit/controller'
import { UnblockedListController } from '../../people/blocking/UnblockedListController'
import type { CharacterCategory } from '../../records/characterParts'
import type { PageData } from '../../service/api/envelope'
import type { ApiResult } from '../../service/api/result'
import { holdRecords } from '../../service/heldRecords'
import { TabController } from '../../ui/panels/TabController'
import type { CategoryListController } from './CategoryListController'
import { type CategorySource, fetchCategoriesCached } from './categories'

class RecommendedRow<T> extends UnblockedListController<T> {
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
  /** The first list has the creations of all categories, and exists from the start. */
  @observableRef accessor lists: readonly CategoryListController<T>[] = []
  readonly recommended = this.child(new RecommendedRow<T>((pageNumber) => this.fetchRecommended(pageNumber)))
  readonly tabs = new TabController(1, (_, index) => void this.lists[index]?.loadOnce())

  override onInit() {
    this.lists = [this.child(this.makeList())]
    void this.currentList?.loadOnce()
    void this.recommended.loadOnce()
    void this.loadCategories()
    holdRecords(this, { reread: () => this.loadCategories({ force: true }) })
    // The categories may have failed to load without a connection. When a list loads, the connection is back.
    this.react(
      () => this.recommended.status === 'STATUS_CONTENT',
      (isThere) => isThere && this.loadMissingCategories(),
    )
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
  private async loadCategories(options?: { force: boolean }) {
    const turn = this.latest('categories')
    const categories = await fetchCategoriesCached(this.source, options)
    if (turn.current) this.showCategories(categories)
  }
  private showCategories(categories: readonly CharacterCategory[]) {
    const [all, ...old] = this.lists
    // None have come when the back end could not be reached. Those on show stay then.
    if (!all || !categories.length) return
    const chosen = this.currentList?.category?.id
    // A category keeps its list when its name changes with the language.
    const lists = categories.map((category) => {
      const known = old.find((list) => list.category?.id === category.id)
      known?.category?.takeNewer(category)
      return known ?? this.child(this.makeList(category))
    })
    // Resetting the tabs would take the page from a finger that is turning it.
    if (lists.length === old.length && lists.every((list, place) => list === old[place])) return
    for (const list of old) if (!lists.includes(list)) list.close()
    this.lists = [all, ...lists]
    const index = this.lists.findIndex(({ category }) => category?.id === chosen)
    this.tabs.reset(this.lists.length, Math.max(0, index))
  }
}
