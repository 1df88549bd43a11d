import { splitCharacters } from '../../ui/text/characters'

const words = new Intl.Segmenter(undefined, { granularity: 'word' })
/** Chinese, Japanese and Thai put no blanks between their words. */
const unspaced = /[\p{scx=Han}\p{scx=Hira}\p{scx=Kana}\p{scx=Thai}]/u
/** What must not end a line, and what must not begin one. An apostrophe can be either. */
const opening = /[\p{Ps}\p{Pi}'#@]$/u
const closing = /^[\p{Pe}\p{Pf}\p{Po}\p{Pd}ーぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮ]/u
const hyphenated = /[\p{L}\p{N}]\p{Pd}$/u

function canBreak(before: string, after: string) {
  if (before.endsWith(' ')) return true
  if (opening.test(before) || closing.test(after)) return false
  if (opening.test(after) && closing.test(before)) return true
  return unspaced.test(before.slice(-1)) || unspaced.test(after) || hyphenated.test(before)
}

/** The parts of a text that stay whole, each with the blank behind it. */
function splitWords(text: string): string[] {
  const line = text.replace(/\s+/g, ' ').trim()
  let isQuoted = false
  const turned = line.replace(/"/g, () => {
    isQuoted = !isQuoted
    return isQuoted ? '“' : '”'
  })
  const segments = [...words.segment(turned)]
  const starts = segments.filter(({ segment }, place) => canBreak(segments[place - 1]?.segment ?? ' ', segment)).map(({ index }) => index)
  return starts.map((start, place) => line.slice(start, starts[place + 1]))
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
/** Opening punctuation whose word has been cut off. */
const lone = /(?:[\p{Ps}\p{Pi}]|(?<=^|\s)["'#@])$/u
function withEllipsis(lines: string[], fits: (line: string) => boolean) {
  const last = splitCharacters(lines.at(-1) ?? '')
  while (last.length && (!fits(`${last.join('').trimEnd()}…`) || lone.test(last.join('')))) last.pop()
  return [...lines.slice(0, -1), `${last.join('').trimEnd()}…`]
}
