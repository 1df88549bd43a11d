import { type Color, cssColor } from '../theme/palette'
import { keywordSpans } from './keywords'

interface HighlightedTextProps {
  text: string
  keywords: readonly string[]
  color?: Color
  weight?: number
}

/** Inline text whose keywords stand out; everything else stays with the surrounding text. */
export function HighlightedText({ text, keywords, color = 'highlight', weight }: HighlightedTextProps) {
  return keywordSpans(text, keywords).map(({ text: piece, isKeyword }, index) =>
    isKeyword ? (
      <span key={index} style={{ color: cssColor(color), fontWeight: weight }}>
        {piece}
      </span>
    ) : (
      piece
    ),
  )
}
