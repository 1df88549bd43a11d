import { subscribeAppEvent } from '../../app/events'
import { RecommendListController } from '../../discovery/discover/RecommendListController'
import type { WorldBookRecord } from '../../records/worldBook'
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
