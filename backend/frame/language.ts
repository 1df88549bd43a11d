export type Language = 'ENGLISH' | 'CHINESE' | 'JAPANESE'

/** One text as a native writer of each language puts it. */
export interface Words {
  en: string
  zh: string
  ja: string
}
export const shortNames = { ENGLISH: 'en', CHINESE: 'zh', JAPANESE: 'ja' } as const

export const languageOf = (name: unknown): Language => (Object.hasOwn(shortNames, String(name)) ? (name as Language) : 'ENGLISH')
/** Links to the pages of the service name it shortly. */
export const languageOfLink = (name: unknown): Language => (name === 'zh' ? 'CHINESE' : name === 'ja' ? 'JAPANESE' : 'ENGLISH')
/** Chooses the version in this language. */
export const inLanguage = <T>(language: Language, told: { en: T; zh: T; ja: T }): T => told[shortNames[language]]
