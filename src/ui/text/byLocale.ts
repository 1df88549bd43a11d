/** The value for the language in use. */
export function byLocale<T>(value: T, { zh, ja }: { zh?: T; ja?: T }): T {
  const language = typeof document === 'undefined' ? '' : document.documentElement.lang
  if (language.startsWith('zh')) return zh ?? value
  if (language.startsWith('ja')) return ja ?? value
  return value
}
