import { serverLanguageName } from '../i18n/language'
import { readStoredValue, writeStoredValue } from '../phone/keyValueStore'
import { CategoryLabel } from '../records/character'
import { listOfRecords } from './api/envelope'

const readLabels = listOfRecords(CategoryLabel)
const keys = ['character_tags_key', 'world_book_tags_key'] as const

/** They come again from the back end. */
export function forgetStoredLabels() {
  for (const key of keys) writeStoredValue(key, undefined)
}

/** The labels that the back end last gave for something: they are there at once, and without a connection. */
export const storedLabels = (key: (typeof keys)[number]) => ({
  read(): CategoryLabel[] {
    try {
      return readLabels(readStoredValue(key))
    } catch {
      return []
    }
  },
  /** None rather than those of another language. */
  readFitting(): CategoryLabel[] {
    return this.read().filter(({ language }) => language === serverLanguageName())
  },
  write(labels: readonly CategoryLabel[]) {
    if (!labels.length) return
    const maps = labels.map((label) => label.toJson())
    writeStoredValue(key, maps)
  },
})
