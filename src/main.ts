import { askForFeed } from './home/browse/ahead'
import { loadTexts, localeOf, readChoice } from './i18n/choice'
import { languageOf } from './i18n/locale'
import { initStorage } from './phone/keyValueStore'
import { openToken } from './service/storedToken'

// This file is small, so that the data for the first screen is requested while the app's code still loads.
const app = import('./app/run')
if (!('withResolvers' in Promise)) await import('./app/olderPhones')
await initStorage()
openToken()
askForFeed().catch(() => {})
loadTexts[languageOf(localeOf(readChoice()))]().catch(() => {})
const { run } = await app
await run()
