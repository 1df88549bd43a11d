const segmenter = new Intl.Segmenter(undefined, { granularity: 'grapheme' })
const isPlain = (text: string) => /^[\x20-\x7e\n]*$/.test(text)

/** A text's characters as a reader sees them: a flag or an accented letter is one. */
export const splitCharacters = (text: string): string[] =>
  isPlain(text) ? [...text] : Array.from(segmenter.segment(text), ({ segment }) => segment)
export const countCharacters = (text: string) => (isPlain(text) ? text.length : splitCharacters(text).length)
