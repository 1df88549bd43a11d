import { serverLanguageName } from '../i18n/language'
import { readStoredValue, writeStoredValue } from '../phone/keyValueStore'
import { CategoryLabel } from '../records/character'
import { listOfRecords } from './api/envelope'

const readLabels = listOfRecords(CategoryLabel)
const keys = ['character_tags_key', 'world_book_tags_key'] as const

/** To make room on the phone. The back end has them. */
export function forgetStoredLabels() {
  for (const key of keys) writeStoredValue(key, undefined)
}

/** Keeps the labels that the back end sent last, so that they can be shown at once and without a connection. */
export const storedLabels = (key: (typeof keys)[number]) => ({
  read(): CategoryLabel[] {
    try {
      return readLabels(readStoredValue(key))
    } catch {
      return []
    }
  },
  /** Returns none if the stored labels are in another language. */
  readFitting(): CategoryLabel[] {
    return this.read().filter(({ language }) => language === serverLanguageName())
  },
  write(labels: readonly CategoryLabel[]) {
    if (!labels.length) return
    const maps = labels.map((label) => label.toJson())
    writeStoredValue(key, maps)
  },
})
