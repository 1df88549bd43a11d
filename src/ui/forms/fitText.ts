import { countCharacters, splitCharacters } from '../text/characters'

export interface Edit {
  text: string
  /** The caret's offset. */
  caret: number
}

/**
 * Takes back what an edit typed or pasted beyond the limit, never what stood there before. A text that the app had set
 * longer than the limit is not cut, but cannot grow.
 */
export function fitText({ text, caret }: Edit, limit: number | undefined, before: string): Edit {
  // No text has more characters than units, and counting them takes time.
  if (limit === undefined || text.length <= limit) return { text, caret }
  const surplus = countCharacters(text) - Math.max(limit, countCharacters(before))
  if (surplus <= 0) return { text, caret }
  const head = splitCharacters(text.slice(0, caret)).slice(0, -surplus).join('')
  return { text: head + text.slice(caret), caret: head.length }
}
