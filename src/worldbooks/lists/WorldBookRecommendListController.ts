import { RecommendListController } from '../../creations/lists/RecommendListController'
import type { WorldBookRecord } from '../../records/worldBook'
import { subscribeAppEvent } from '../../service/events'
import { fetchWorldBookRecommend } from './api'

export class WorldBookRecommendListController extends RecommendListController<WorldBookRecord> {
  override onInit() {
    super.onInit()
    this.own(subscribeAppEvent('worldBookUpdated', ({ worldBook }) => this.replaceItem(worldBook)))
  }
  protected override fetchPage(pageNumber: number) {
    return fetchWorldBookRecommend(pageNumber, this.sort)
  }
}
