import styles from './MessageText.module.css'
import { styledSpans } from './styledSpans'

// Its slanted letters are there before the first message is, whose lines would change with them.
if (typeof document !== 'undefined') document.fonts.load('italic 1em "Source Serif 4 Variable"').catch(() => {})

interface MessageTextProps {
  text: string
  /** So many of its letters have appeared. What will be set apart is so from its first letter on. */
  shownLength?: number
}

/** What somebody says, with what they do and think set apart. */
export function MessageText({ text, shownLength = text.length }: MessageTextProps) {
  let left = shownLength
  return styledSpans(text).map(({ kind, text: whole }, index) => {
    // The asterisks that are left out took their time as well.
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
