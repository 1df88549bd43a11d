import { IndexController } from '../../creations/lists/IndexController'
import type { CharacterCategory } from '../../records/characterParts'
import type { WorldBookModeFilter } from '../../records/enums'
import type { WorldBookRecord } from '../../records/worldBook'
import { fetchWorldBookRecommend } from './api'
import { WorldBookCategoryListController } from './WorldBookCategoryListController'

/** All public world books: the recommended ones, and a list for each category. */
export class WorldBookIndexController extends IndexController<WorldBookRecord, WorldBookModeFilter> {
  protected override readonly source = 'WORLD_BOOK'

  protected override fetchRecommended(pageNumber: number) {
    return fetchWorldBookRecommend(pageNumber)
  }
  protected override makeList(category?: CharacterCategory) {
    return new WorldBookCategoryListController(category, () => this.filter)
  }
}
