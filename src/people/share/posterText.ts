import { splitCharacters } from '../../ui/text/characters'

const words = new Intl.Segmenter(undefined, { granularity: 'word' })
/** Closing punctuation, which must never begin a line. */
const closing = /^[\p{Pe}\p{Pf}\p{Po}ー]+$/u

function splitWords(text: string): string[] {
  const pieces: string[] = []
  for (const { segment } of words.segment(text.replace(/\s+/g, ' ').trim())) {
    if (pieces.length && closing.test(segment)) pieces.push(pieces.pop() + segment)
    else pieces.push(segment)
  }
  return pieces
}

/** Breaks a text into lines between words; what does not fit ends in an ellipsis. `measure` yields a text's width. */
export function breakLines(text: string, width: number, mostLines: number, measure: (text: string) => number): string[] {
  const fits = (line: string) => measure(line.trimEnd()) <= width
  const lines: string[] = []
  let line = ''
  for (const piece of splitWords(text).flatMap((word) => (fits(word) ? [word] : splitCharacters(word)))) {
    if (!line || fits(line + piece)) {
      line += piece
      continue
    }
    lines.push(line.trimEnd())
    if (lines.length === mostLines) return withEllipsis(lines, fits)
    line = piece.trimStart()
  }
  return line ? [...lines, line.trimEnd()] : lines
}
function withEllipsis(lines: string[], fits: (line: string) => boolean) {
  const last = splitCharacters(lines.at(-1) ?? '')
  while (last.length && !fits(`${last.join('').trimEnd()}…`)) last.pop()
  return [...lines.slice(0, -1), `${last.join('').trimEnd()}…`]
}
