import { KeywordSearchController } from '../../creations/search/KeywordSearchController'
import type { WorldBookRecord } from '../../records/worldBook'
import { searchWorldBooks } from './api'

export class WorldBookSearchController extends KeywordSearchController<WorldBookRecord> {
  protected override fetchPage(pageNumber: number) {
    return searchWorldBooks(this.keyword, pageNumber)
  }
}
