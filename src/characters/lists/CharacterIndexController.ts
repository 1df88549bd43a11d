import { IndexController } from '../../creations/lists/IndexController'
import type { CharacterRecord } from '../../records/character'
import type { CharacterCategory } from '../../records/characterParts'
import type { CharacterMode, SexFilter } from '../../records/enums'
import { fetchRecommendedCharacters } from '../api'
import { CharacterCategoryListController } from './CharacterCategoryListController'

export class CharacterIndexController extends IndexController<CharacterRecord, SexFilter> {
  protected override readonly source = 'AI_ROLE'

  /** Without a mode, of both. */
  constructor(readonly mode?: CharacterMode) {
    super()
  }
  protected override fetchRecommended(pageNumber: number) {
    return fetchRecommendedCharacters(pageNumber, { mode: this.mode })
  }
  protected override makeList(category?: CharacterCategory) {
    return new CharacterCategoryListController(category, this.mode, () => this.filter)
  }
}
