import { observable } from 'mobx'
import { type AppLanguage, appLanguages, choices, localeOf, readChoice, type ServerLanguage, saveChoice, serverNameOf } from './choice'
import { english } from './locale'
import { currentLocale, switchLanguage, translate } from './translate'

export { appLanguages }

class LanguageSetting {
  @observable accessor chosen: AppLanguage = 'System'
}
const setting = new LanguageSetting()

export const appLanguageName = (choice: AppLanguage) => (choice === 'System' ? translate('language_follow_system') : choices[choice].name)
export const selectedLanguageOption = () => setting.chosen

/** A step of the start, after the store was opened and before the first screen. */
export async function restoreSavedLocale() {
  setting.chosen = readChoice()
  await switchLanguage(localeOf(setting.chosen))
}

/** Rejects, and leaves the former choice, when the language's texts cannot be had. */
export async function changeAppLocale(choice: AppLanguage) {
  const former = setting.chosen
  choose(choice)
  try {
    await switchLanguage(localeOf(choice))
  } catch (error) {
    if (setting.chosen === choice) choose(former)
    throw error
  }
}
function choose(choice: AppLanguage) {
  setting.chosen = choice
  saveChoice(choice)
}

/** The back end's name of a language: for the LANGUAGE header and the `language` of a request, that of the app. */
export const serverLanguageName = (locale = currentLocale()): ServerLanguage => serverNameOf(locale ?? english)

/** Picks the name in the user's language. If it is missing, a space keeps the height of the line. */
export function localizedEntryText(names: readonly { language?: string; name?: string }[] | undefined): string {
  const language = serverLanguageName(localeOf(setting.chosen))
  return names?.find((entry) => entry.language === language)?.name ?? ' '
}
