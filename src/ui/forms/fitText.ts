import { countCharacters, splitCharacters } from '../text/characters'

interface Edit {
  text: string
  /** The caret's offset. */
  caret: number
}

/**
 * Shortens what was typed or pasted so that the text fits the limit, and never anything that was there before. A text that
 * the app itself has set longer than the limit is not cut, but cannot grow.
 */
export function fitText({ text, caret }: Edit, limit: number | undefined, before: string): Edit {
  // A text has at most as many characters as code units. Counting characters takes time, so it is skipped where the code units already fit.
  if (limit === undefined || text.length <= limit) return { text, caret }
  const surplus = countCharacters(text) - Math.max(limit, countCharacters(before))
  if (surplus <= 0) return { text, caret }
  const head = splitCharacters(text.slice(0, caret)).slice(0, -surplus).join('')
  return { text: head + text.slice(caret), caret: head.length }
}
