export { textByLocale as byLocale } from '../../i18n/translate'
