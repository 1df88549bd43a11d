import styles from './MessageText.module.css'
import { styledSpans } from './styledSpans'

// Loads the italic font before the first message is shown, because its lines would change when the font arrives.
if (typeof document !== 'undefined') document.fonts.load('italic 1em "Source Serif 4 Variable"').catch(() => {})

interface MessageTextProps {
  text: string
  /** How many letters are visible. Parts in a special style have it from their first letter on. */
  shownLength?: number
}

/** The text of a message. Actions and thoughts in it have a special style. */
export function MessageText({ text, shownLength = text.length }: MessageTextProps) {
  let left = shownLength
  return styledSpans(text).map(({ kind, text: whole }, index) => {
    // The asterisks are not shown, but were counted when the text was revealed.
    const marks = kind === 'bold' ? 2 : 0
    const piece = whole.slice(0, Math.max(0, left - marks))
    left -= whole.length + 2 * marks
    if (kind === 'plain' || !piece) return piece
    return kind === 'bold' ? (
      <strong key={index} className={styles.bold}>
        {piece}
      </strong>
    ) : (
      <em key={index} className={styles.aside}>
        {piece}
      </em>
    )
  })
}
