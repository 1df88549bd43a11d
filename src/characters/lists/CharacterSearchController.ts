import { KeywordSearchController } from '../../creations/search/KeywordSearchController'
import type { CharacterRecord } from '../../records/character'
import type { CharacterMode } from '../../records/enums'
import { searchCharactersByKeyword } from '../api'

export class CharacterSearchController extends KeywordSearchController<CharacterRecord> {
  constructor(private readonly mode?: CharacterMode) {
    super()
  }
  protected override fetchPage(pageNumber: number) {
    return searchCharactersByKeyword(this.keyword, pageNumber, this.mode)
  }
}
