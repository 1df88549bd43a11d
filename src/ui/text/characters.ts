/** Finds the characters of a text as a reader sees them: a flag or an accented letter is one. */
export const segmenter = new Intl.Segmenter(undefined, { granularity: 'grapheme' })
/**
 * Latin, Chinese and Japanese texts, in which each code unit is one character. They are counted without the segmenter, which
 * is too slow for long texts while the user types.
 */
const isPlain = (text: string) =>
  /^[\x20-\x7e\n\u2014\u2018-\u201d\u2026\u3000-\u3029\u3030-\u3098\u309b-\u30ff\u3400-\u4dbf\u4e00-\u9fff\uff01-\uff9d]*$/.test(text)

export const splitCharacters = (text: string): string[] =>
  isPlain(text) ? [...text] : Array.from(segmenter.segment(text), ({ segment }) => segment)
export const countCharacters = (text: string) => (isPlain(text) ? text.length : splitCharacters(text).length)
