import { subscribeAppEvent } from '../../app/events'
import { KeywordSearchController } from '../../discovery/search/KeywordSearchController'
import type { WorldBookRecord } from '../../records/worldBook'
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
