import { CategoryListController } from '../../creations/lists/CategoryListController'
import type { CharacterRecord } from '../../records/character'
import type { CharacterCategory } from '../../records/characterParts'
import type { CharacterMode, SexFilter } from '../../records/enums'
import { sessionService } from '../../session/SessionService'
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
  override onInit() {
    super.onInit()
    this.follow('characterInfoChanged', ({ character }) => {
      // Only its author can make a character public, or give it another category.
      const isOwn = !!character.userId && character.userId === sessionService.currentUser?.id
      if (isOwn) this.reloadIfLoaded()
      else this.replaceItem(character)
    })
  }
}
