import { RecommendListController } from '../../creations/lists/RecommendListController'
import type { CharacterRecord } from '../../records/character'
import type { CharacterMode } from '../../records/enums'
import { fetchRecommendedCharacters } from '../api'

export class CharacterRecommendListController extends RecommendListController<CharacterRecord> {
  constructor(private readonly mode?: CharacterMode) {
    super()
  }
  protected override fetchPage(pageNumber: number) {
    return fetchRecommendedCharacters(pageNumber, { mode: this.mode, sort: this.sort })
  }
}
