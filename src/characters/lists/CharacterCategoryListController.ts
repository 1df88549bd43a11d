import { CategoryListController } from '../../creations/lists/CategoryListController'
import type { CharacterRecord } from '../../records/character'
import type { CharacterCategory } from '../../records/characterParts'
import type { CharacterMode, SexFilter } from '../../records/enums'
import { fetchCategoryCharacters } from '../api'

export class CharacterCategoryListController extends CategoryListController<CharacterRecord, SexFilter> {
  constructor(
    category?: CharacterCategory,
    private readonly mode?: CharacterMode,
    sexFilter?: () => SexFilter,
  ) {
    super(category, sexFilter)
  }
  protected override fetchPage(pageNumber: number) {
    return fetchCategoryCharacters(pageNumber, { mode: this.mode, categoryId: this.category?.id, sex: this.filter })
  }
}
