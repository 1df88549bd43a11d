import { observableRef } from 'mobx'
import { loadTexts, type Texts } from './choice'
import { type Language, languageOf } from './locale'
import type { TextKey } from './tables/en'

export type { TextKey }

interface Speech extends Texts {
  locale: Intl.Locale
  language: Language
}
class Speaker {
  @observableRef accessor speech: Speech | undefined
}
const speaker = new Speaker()
let wanted: Intl.Locale

/** The locale of every text on screen; none before the start has chosen one. */
export const currentLocale = () => speaker.speech?.locale
const currentLanguage = () => speaker.speech?.language

export const isChineseLocale = () => currentLanguage() === 'zh'
export const isJapaneseLocale = () => currentLanguage() === 'ja'

/** Changes the language. All screens follow at once, when its texts have loaded. */
export async function switchLanguage(locale: Intl.Locale) {
  wanted = locale
  const language = languageOf(locale)
  const texts = await loadTexts[language]()
  if (wanted === locale) speaker.speech = { locale, language, ...texts }
}

/**
 * The text of the current language.
 * A key may be put together, as in `report_type_${reason}`: it compiles when every outcome is a key.
 */
export function translate(key: TextKey): string {
  const table = speaker.speech?.table
  const text = table?.[key]
  if ((import.meta.env.DEV || import.meta.env.VITE_DEV_ROUTES) && table && text === undefined) console.error(`No text for "${key}"`)
  return text ?? key
}

/** Stands in a text where a link or a highlighted part belongs. */
export const textPlace = 'word_placeholder_for_replace'

/** Fills the places marked "%s" in their order. */
export function translateWithArgs(key: TextKey, ...args: (string | number)[]): string {
  let next = 0
  return translate(key).replace(/%s/g, (place) => String(args[next++] ?? place))
}

/** A text with a number. The number comes first, unless the text has a place for it. */
export function translateForCount(key: TextKey, count = 0): string {
  const text = count === 1 ? speaker.speech?.forOne?.[key] : undefined
  return (text ?? translate(key)).replace('%s', String(count))
}

/** Chooses a value by language, such as a size, a picture or a format. Texts belong in the tables. */
export function textByLocale<T>(value: T, variants: Partial<Record<Exclude<Language, 'en'>, T>>): T {
  const language = currentLanguage()
  return (language && language !== 'en' ? variants[language] : undefined) ?? value
}
