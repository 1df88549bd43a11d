import { appLanguageName, appLanguages, changeAppLocale, selectedLanguageOption } from '../../i18n/language'
import { translate } from '../../i18n/translate'
import { showToast } from '../feedback/toast'
import { showSelectConfirmSheet } from './optionSheet'

/** The user picks the app's language, which changes at once. */
export async function chooseAppLanguage() {
  const choice = await showSelectConfirmSheet(appLanguages, appLanguageName, {
    title: translate('select_language_title'),
    selected: selectedLanguageOption(),
  })
  if (choice) await changeAppLocale(choice).catch(() => showToast(translate('unknown_error')))
}
