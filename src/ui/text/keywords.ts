interface KeywordSpan {
  text: string
  isKeyword: boolean
}

/** Splits a text at its keywords. If keywords overlap, the earlier one wins, or of two at the same place the one listed first. */
export function keywordSpans(text: string, keywords: readonly string[]): KeywordSpan[] {
  const spans: KeywordSpan[] = []
  let position = 0
  while (position < text.length) {
    let start = text.length
    let found = ''
    for (const keyword of keywords) {
      const index = keyword ? text.indexOf(keyword, position) : -1
      if (index >= 0 && index < start) [start, found] = [index, keyword]
    }
    if (start > position) spans.push({ text: text.slice(position, start), isKeyword: false })
    if (found) spans.push({ text: found, isKeyword: true })
    position = start + found.length
  }
  return spans
}
