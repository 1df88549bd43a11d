import { KeywordSearchController } from '../../creations/search/KeywordSearchController'
import type { WorldBookRecord } from '../../records/worldBook'
import { subscribeAppEvent } from '../../service/events'
import { searchWorldBooks } from './api'

export class WorldBookSearchController extends KeywordSearchController<WorldBookRecord> {
  constructor() {
    super()
    this.own(subscribeAppEvent('worldBookUpdated', ({ worldBook }) => this.replaceItem(worldBook)))
  }
  protected override fetchPage(pageNumber: number) {
    return searchWorldBooks(this.keyword, pageNumber)
  }
}
