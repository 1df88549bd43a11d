import { readStoredValue, writeStoredValue } from '../phone/keyValueStore'
import { english, type Language, languageOf, phoneLocale } from './locale'
import type { TextKey } from './tables/en'

// In a file of its own, because the start needs it before the rest of the app has loaded.

/** What the user can choose; System follows the phone. */
export const appLanguages = ['System', 'Chinese', 'English', 'Japanese'] as const
export type AppLanguage = (typeof appLanguages)[number]
type SpokenLanguage = Exclude<AppLanguage, 'System'>

export const choices = {
  Chinese: { name: '简体中文', locale: new Intl.Locale('zh-CN'), stored: 'zh_CN' },
  English: { name: 'English', locale: english, stored: 'en_US' },
  Japanese: { name: '日本語', locale: new Intl.Locale('ja-JP'), stored: 'ja_JP' },
} satisfies Record<SpokenLanguage, object>
const storageKey = 'local_key'

export function readChoice(): AppLanguage {
  const stored = readStoredValue(storageKey)
  return appLanguages.find((choice) => choice !== 'System' && choices[choice].stored === stored) ?? 'System'
}
export const saveChoice = (choice: AppLanguage) => writeStoredValue(storageKey, choice === 'System' ? undefined : choices[choice].stored)

export const localeOf = (choice: AppLanguage) => (choice === 'System' ? phoneLocale() : choices[choice].locale)

const serverNames = { zh: 'CHINESE', en: 'ENGLISH', ja: 'JAPANESE' } as const satisfies Record<Language, string>
export type ServerLanguage = (typeof serverNames)[Language]
export const serverNameOf = (locale: Intl.Locale): ServerLanguage => serverNames[languageOf(locale)]

export interface Texts {
  table: Record<TextKey, string>
  /** Texts for the number one, if the language has a singular. */
  forOne?: Partial<Record<TextKey, string>>
}
export const loadTexts: Record<Language, () => Promise<Texts>> = {
  zh: async () => ({ table: (await import('./tables/zh')).zh }),
  en: async () => {
    const { en, enForOne } = await import('./tables/en')
    return { table: en, forOne: enForOne }
  },
  ja: async () => ({ table: (await import('./phrases')).inPhrases() }),
}
