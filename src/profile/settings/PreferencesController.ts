import { observable, observableRef, observableShallow } from 'mobx'
import { characterCategories } from '../../characters/forms/categories'
import { fetchCategoriesCached } from '../../creations/lists/categories'
import { nav } from '../../kit/navigator'
import type { CharacterCategory } from '../../records/characterParts'
import { enumByValue, type PersonGender, PreferredSex } from '../../records/enums'
import { AppController } from '../../session/AppController'
import { sessionService } from '../../session/SessionService'
import { saveProfile } from '../../session/saveProfile'

/** What the back end shall recommend. */
export class PreferencesController extends AppController {
  @observable accessor gender: PersonGender
  /** Ids of world-book categories and of character categories; also such as are no longer offered. */
  @observableShallow accessor topics: string[]
  @observableShallow accessor styles: string[]
  @observableRef accessor offeredTopics: readonly CharacterCategory[] = []
  @observable accessor isLoadingTopics = true

  constructor() {
    super()
    const { preferredGender, preferredCategory, aiRolePreferred } = sessionService.currentUser ?? {}
    this.gender = enumByValue(PreferredSex, preferredGender) ?? 'OTHER'
    this.topics = [...(preferredCategory ?? [])]
    this.styles = [...(aiRolePreferred ?? [])]
  }
  override onInit() {
    void this.loadTopics()
    void characterCategories.load()
  }
  loadTopics = async () => {
    this.isLoadingTopics = true
    this.offeredTopics = await fetchCategoriesCached('WORLD_BOOK')
    this.isLoadingTopics = false
  }
  get canSave() {
    return this.topics.length > 0 && this.styles.length > 0
  }
  save = async () => {
    const saved = await saveProfile({
      preferredGender: PreferredSex[this.gender],
      preferredCategoryIds: [...this.topics],
      aiRolePreferredIds: [...this.styles],
    })
    if (saved) nav.closePageOf(this)
  }
}
