interface StyledSpan {
  kind: 'plain' | 'bold' | 'aside'
  text: string
}

const marked = /(\*\*.*?\*\*|\*.*?\*|[(（][^()（）]*[)）])/

/** What a character does stands in asterisks, what it thinks in parentheses; double asterisks are bold. */
export function styledSpans(text: string): StyledSpan[] {
  return text
    .split(marked)
    .map((piece, index): StyledSpan => {
      if (index % 2 === 0) return { kind: 'plain', text: piece }
      if (!piece.startsWith('**') || !piece.endsWith('**')) return { kind: 'aside', text: piece }
      return piece.length > 4 ? { kind: 'bold', text: piece.slice(2, -2) } : { kind: 'plain', text: piece }
    })
    .filter((span) => span.text)
}
