import { splitCharacters } from '../../ui/text/characters'

const words = new Intl.Segmenter(undefined, { granularity: 'word' })
/** Never begins a line. */
const closing = /^[\s\p{Pe}\p{Pf}\p{Po}ー]+$/u

/** Breaks a text into lines between words; what does not fit ends in an ellipsis. `measure` yields a text's width. */
export function breakLines(text: string, width: number, mostLines: number, measure: (text: string) => number): string[] {
  const fits = (line: string) => measure(line.trimEnd()) <= width
  const lines: string[] = []
  let line = ''
  const pieces = Array.from(words.segment(text.replace(/\s+/g, ' ').trim()), ({ segment }) => segment)
  for (const piece of pieces.flatMap((word) => (fits(word) ? [word] : splitCharacters(word)))) {
    if (!line || fits(line + piece) || (closing.test(piece) && measure(line + piece) <= width * 1.04)) {
      line += piece
      continue
    }
    lines.push(line.trimEnd())
    line = piece.trimStart()
    if (lines.length === mostLines) return withEllipsis(lines, fits)
  }
  return line ? [...lines, line.trimEnd()] : lines
}
function withEllipsis(lines: string[], fits: (line: string) => boolean) {
  const last = splitCharacters(lines.at(-1) ?? '')
  while (last.length && !fits(`${last.join('').trimEnd()}…`)) last.pop()
  return [...lines.slice(0, -1), `${last.join('').trimEnd()}…`]
}
