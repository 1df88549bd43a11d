import { observable } from 'mobx'
import { readStoredValue, writeStoredValue } from '../phone/keyValueStore'
import { english, type Language, languageOf, phoneLocale } from './locale'
import { currentLocale, speak, translate } from './translate'

/** What the user can choose; System follows the phone. */
export const appLanguages = ['System', 'Chinese', 'English', 'Japanese'] as const
type AppLanguage = (typeof appLanguages)[number]
type SpokenLanguage = Exclude<AppLanguage, 'System'>

const choices = {
  Chinese: { name: '简体中文', locale: new Intl.Locale('zh-CN'), stored: 'zh_CN' },
  English: { name: 'English', locale: english, stored: 'en_US' },
  Japanese: { name: '日本語', locale: new Intl.Locale('ja-JP'), stored: 'ja_JP' },
} satisfies Record<SpokenLanguage, object>
const storageKey = 'local_key'

class LanguageSetting {
  @observable accessor chosen: AppLanguage = 'System'
}
const setting = new LanguageSetting()

const localeOf = (choice: AppLanguage) => (choice === 'System' ? phoneLocale() : choices[choice].locale)

export const appLanguageName = (choice: AppLanguage) => (choice === 'System' ? translate('language_follow_system') : choices[choice].name)
export const selectedLanguageOption = () => setting.chosen

/** A step of the start, after the store was opened and before the first screen. */
export async function restoreSavedLocale() {
  const stored = readStoredValue(storageKey)
  setting.chosen = appLanguages.find((choice) => choice !== 'System' && choices[choice].stored === stored) ?? 'System'
  await speak(localeOf(setting.chosen))
}

/** Rejects, and leaves the former choice, when the language's texts cannot be had. */
export async function changeAppLocale(choice: AppLanguage) {
  const former = setting.chosen
  choose(choice)
  try {
    await speak(localeOf(choice))
  } catch (error) {
    if (setting.chosen === choice) choose(former)
    throw error
  }
}
function choose(choice: AppLanguage) {
  setting.chosen = choice
  writeStoredValue(storageKey, choice === 'System' ? undefined : choices[choice].stored)
}

const serverNames = { zh: 'CHINESE', en: 'ENGLISH', ja: 'JAPANESE' } as const satisfies Record<Language, string>
type ServerLanguage = (typeof serverNames)[Language]

/** The back end's name of a language: for the LANGUAGE header and the `language` of a request, that of the app. */
export const serverLanguageName = (locale = currentLocale()): ServerLanguage => serverNames[languageOf(locale ?? english)]

/** Picks the user's language from the names that the back end sends. A blank keeps the line's height where it is missing. */
export function localizedEntryText(names: readonly { language?: string; name?: string }[] | undefined): string {
  const language = serverLanguageName(localeOf(setting.chosen))
  return names?.find((entry) => entry.language === language)?.name ?? ' '
}
