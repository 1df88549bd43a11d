import { RecommendListController } from '../../creations/lists/RecommendListController'
import type { WorldBookRecord } from '../../records/worldBook'
import { fetchWorldBookRecommend } from './api'

export class WorldBookRecommendListController extends RecommendListController<WorldBookRecord> {
  protected override fetchPage(pageNumber: number) {
    return fetchWorldBookRecommend(pageNumber, this.sort)
  }
}
