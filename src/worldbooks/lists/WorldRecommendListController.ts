import { subscribeAppEvent } from '../../app/events'
import { IndexController } from '../../discovery/discover/IndexController'
import type { CharacterCategory } from '../../records/characterParts'
import type { WorldBookModeFilter } from '../../records/enums'
import type { WorldBookRecord } from '../../records/worldBook'
import { fetchWorldBookRecommend } from './api'
import { WorldBookIndexController } from './WorldBookIndexController'

/** All public world books: the recommended ones, and a list for each category. */
export class WorldRecommendListController extends IndexController<WorldBookRecord, WorldBookModeFilter> {
  protected override readonly source = 'WORLD_BOOK'

  override onInit() {
    super.onInit()
    this.own(subscribeAppEvent('worldBookUpdated', ({ worldBook }) => this.recommended.replaceItem(worldBook)))
  }
  protected override fetchRecommended(pageNumber: number) {
    return fetchWorldBookRecommend(pageNumber)
  }
  protected override makeList(category?: CharacterCategory) {
    return new WorldBookIndexController(category, () => this.filter)
  }
}
