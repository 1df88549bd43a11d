import { CategoryListController } from '../../creations/lists/CategoryListController'
import type { WorldBookModeFilter } from '../../records/enums'
import type { WorldBookRecord } from '../../records/worldBook'
import { fetchWorldBooksByCategory } from './api'

/** The world books of one category. */
export class WorldBookCategoryListController extends CategoryListController<WorldBookRecord, WorldBookModeFilter> {
  protected override fetchPage(pageNumber: number) {
    return fetchWorldBooksByCategory(pageNumber, { categoryId: this.category?.id, mode: this.filter })
  }
}
