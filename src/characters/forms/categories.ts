import { observable, observableRef } from 'mobx'
import { listOfRecords } from '../../app/api/envelope'
import { readStoredValue, writeStoredValue } from '../../app/keyValueStore'
import { serverLanguageName } from '../../i18n/language'
import { translate } from '../../i18n/translate'
import { CategoryLabel } from '../../records/character'
import { showToast } from '../../ui/feedback/toast'
import { fetchCharacterLabels } from './api'

/** The last ones that the back end gave: they are there at once, and without a connection. */
const storedKey = 'character_tags_key'

function storedCategories(): CategoryLabel[] {
  try {
    return listOfRecords(CategoryLabel)(readStoredValue(storedKey))
  } catch {
    return []
  }
}
const isOfLanguage = ({ language }: CategoryLabel) => language === serverLanguageName()

/** The main categories, of which every character has one. */
class CharacterCategories {
  @observableRef accessor all: readonly CategoryLabel[] = []
  @observable accessor isLoading = false

  async load() {
    const known = storedCategories()
    if (!this.all.some(isOfLanguage)) this.all = known.filter(isOfLanguage)
    this.isLoading = true
    const { error, data } = await fetchCharacterLabels()
    this.isLoading = false
    if (error) {
      if (!this.all.length) this.all = known
      return showToast(error.message || translate('unknown_error'))
    }
    this.all = data.filter(({ type }) => type === 'MAIN_TYPE')
    if (!this.all.length) return
    writeStoredValue(
      storedKey,
      this.all.map((label) => label.toJson()),
    )
  }
}
export const characterCategories = new CharacterCategories()
