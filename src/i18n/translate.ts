/** The text of the current language. */
export function translate(key: string): string {
  return key
}
