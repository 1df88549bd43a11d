/** The languages that the app speaks. */
const languages = ['zh', 'en', 'ja'] as const
export type Language = (typeof languages)[number]

/**
 * Reads a locale in any of the forms that phones use: "ja", "zh-Hans-CN", "en_US.UTF-8".
 * Replaced codes come out as today's, so "iw" is "he".
 */
export function toLocale(text: string): Intl.Locale | undefined {
  const [code] = /^[a-z]{2,3}([-_][a-z0-9]+)*/i.exec(text) ?? []
  try {
    return code ? new Intl.Locale(code.replaceAll('_', '-')) : undefined
  } catch {
    return undefined
  }
}

export const english = new Intl.Locale('en-US')
export const phoneLocale = () => toLocale(globalThis.navigator?.language ?? '') ?? english

export const languageOf = ({ language }: Intl.Locale): Language => languages.find((spoken) => spoken === language) ?? 'en'
