import { observable, observableRef } from 'mobx'
import { characterCategories } from '../../characters/forms/categories'
import { fetchCategoriesCached } from '../../creations/lists/categories'
import { nav } from '../../kit/navigator'
import type { CharacterCategory } from '../../records/characterParts'
import { enumByValue, type PersonGender, PreferredSex } from '../../records/enums'
import { FormController } from '../../session/FormController'
import { entered } from '../../session/formFields'
import { sessionService } from '../../session/SessionService'
import { readUser, saveProfile } from '../../session/saveProfile'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'

/** What the back end shall recommend. */
export class PreferencesController extends FormController {
  @entered accessor gender: PersonGender = 'OTHER'
  /** The chosen categories of world books and characters, by id. Some may no longer be offered. */
  @entered accessor topics: readonly string[] = []
  @entered accessor styles: readonly string[] = []
  @observableRef accessor offeredTopics: readonly CharacterCategory[] = []
  @observable accessor isLoadingTopics = true

  constructor() {
    super()
    this.show()
  }
  private show = () => {
    const { preferredGender, preferredCategory, aiRolePreferred } = sessionService.currentUser ?? {}
    this.gender = enumByValue(PreferredSex, preferredGender) ?? 'OTHER'
    this.topics = [...(preferredCategory ?? [])]
    this.styles = [...(aiRolePreferred ?? [])]
  }
  override onInit() {
    this.keepEntered('preferences')
    void this.followRecord(() => sessionService.currentUser, this.show, readUser)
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
    const { error } = await whileLoading(this.readToSave())
    if (error) return showToast(error.message)
    const saved = await saveProfile({
      preferredGender: PreferredSex[this.gender],
      preferredCategoryIds: [...this.topics],
      aiRolePreferredIds: [...this.styles],
    })
    if (saved) nav.closePageOf(this)
  }
}
