export const isNotBlank = (text: string | null | undefined): text is string => !!text?.trim()

/**
 * Cuts long texts that other people wrote: a single word of many thousand letters makes older web views hang for seconds.
 * Cards have room for less.
 */
export const shownPart = (text: string | undefined, longest = 500) => (text && text.length > longest ? `${text.slice(0, longest)}…` : text)
export const longestName = 200

export function tryParseInt(text: string): number | undefined {
  return /^\s*[+-]?\d+\s*$/.test(text) ? Number(text) : undefined
}

/** Returns nothing for a text that is not an address. `URL.parse` is missing on phones of a few years ago. */
export function parseAddress(address: string, base?: string): URL | undefined {
  try {
    return new URL(address, base)
  } catch {
    return undefined
  }
}

const letters = '0123456789AaBbCcDdEeFfGgHhIiJjKkLlMmNnOoPpQqRrSsTtUuVvWwXxYyZz'
export function randomAlphanumeric(length: number): string {
  return Array.from(crypto.getRandomValues(new Uint32Array(length)), (value) => letters[value % letters.length]).join('')
}

const two = (value: number) => String(value).padStart(2, '0')
/** "2025-03-07 09:05:02", in UTC: the form of the back end's times. */
export const formatSecondsTime = (time: Date) =>
  `${time.getUTCFullYear()}-${two(time.getUTCMonth() + 1)}-${two(time.getUTCDate())} ${two(time.getUTCHours())}:${two(time.getUTCMinutes())}:${two(time.getUTCSeconds())}`

/** One letter for each line break, as an input has it. */
export const withPlainBreaks = (text: string) => text.replace(/\r\n?/g, '\n')

function lettersOf(text: string | null | undefined) {
  const plain = (text ?? '').normalize('NFKC')
  // A name may be nothing but an emoji.
  return plain.replace(/[^\p{L}\p{N}]/gu, '') || plain.replace(/[\s\p{M}]/gu, '')
}
/**
 * Where no id tells whether two texts are the same, their letters and digits do: a service may give back other blanks, line
 * breaks, quotes or emoji than it was sent.
 */
export const hasSameLetters = (one: string | null | undefined, other: string | null | undefined) => lettersOf(one) === lettersOf(other)
