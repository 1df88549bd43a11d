import { isPlain } from './json.ts'

// A service words texts a little differently from what it was sent.

const tidy = (text: string) =>
  text
    .replace(/\r\n?/g, '\n')
    .replace(/[^\S\n]+$/gm, '')
    .trim()
/** How the texts in a request are stored. */
export function asStored<T>(sent: T): T {
  if (typeof sent === 'string') return tidy(sent) as T
  if (Array.isArray(sent)) return sent.map(asStored) as T
  if (!isPlain(sent)) return sent
  return Object.fromEntries(Object.entries(sent).map(([key, part]) => [key, asStored(part)])) as T
}

const turned = (_key: string, value: unknown) => (isPlain(value) ? Object.fromEntries(Object.entries(value).reverse()) : value)
/** JSON comes back with its keys in another order, and with blanks between them. */
export function rewritten(text: string): string {
  try {
    return JSON.stringify(JSON.parse(text), turned, 1)
  } catch {
    return text
  }
}
