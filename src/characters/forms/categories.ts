import { observable, observableRef } from 'mobx'
import { serverLanguageName } from '../../i18n/language'
import type { CategoryLabel } from '../../records/character'
import { storedLabels } from '../../service/storedLabels'
import { showToast } from '../../ui/feedback/toast'
import { fetchCharacterLabels } from './api'

const stored = storedLabels('character_tags_key')

/** The main categories, of which every character has one. */
class CharacterCategories {
  @observableRef accessor all: readonly CategoryLabel[] = []
  @observable accessor isLoading = false

  async load() {
    if (this.all[0]?.language !== serverLanguageName()) this.all = stored.readFitting()
    this.isLoading = true
    const { error, data } = await fetchCharacterLabels()
    this.isLoading = false
    if (error) {
      if (!this.all.length) this.all = stored.read()
      return showToast(error.message)
    }
    this.all = data.filter(({ type }) => type === 'MAIN_TYPE')
    stored.write(this.all)
  }
}
export const characterCategories = new CharacterCategories()
