import styles from './MessageText.module.css'
import { styledSpans } from './styledSpans'

/** What somebody says, with what they do and think set apart. */
export function MessageText({ text }: { text: string }) {
  return styledSpans(text).map(({ kind, text: piece }, index) => {
    if (kind === 'plain') return piece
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
