import { CategoryListController } from '../../discovery/discover/CategoryListController'
import type { CharacterCategory } from '../../records/characterParts'
import type { WorldBookModeFilter } from '../../records/enums'
import type { WorldBookRecord } from '../../records/worldBook'
import { fetchWorldBooksByCategory } from './api'

/** The world books of one category. */
export class WorldBookIndexController extends CategoryListController<WorldBookRecord> {
  constructor(
    category?: CharacterCategory,
    private readonly modeFilter: () => WorldBookModeFilter = () => 'all',
  ) {
    super(category, modeFilter)
  }
  protected override fetchPage(pageNumber: number) {
    const mode = this.modeFilter()
    return fetchWorldBooksByCategory(pageNumber, { categoryId: this.category?.id, mode: mode === 'all' ? undefined : mode })
  }
  override onInit() {
    super.onInit()
    this.follow('worldBookUpdated', ({ worldBook }) => this.replaceItem(worldBook))
    this.follow('worldBookCreated', this.reloadIfLoaded)
  }
}
