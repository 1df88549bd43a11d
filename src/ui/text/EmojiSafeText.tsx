import styles from './EmojiSafeText.module.css'
import { ThemedText, type ThemedTextProps } from './ThemedText'

const emoji = /(\p{Emoji_Presentation}|\p{Emoji}\uFE0F)/u

/** One line whose emoji stand level with its letters. */
export function EmojiSafeText({ children, ...look }: Omit<ThemedTextProps, 'children' | 'maxLines'> & { children: string }) {
  return (
    <ThemedText {...look} maxLines={1}>
      {children.split(emoji).map((piece, index) =>
        index % 2 ? (
          <span key={index} className={styles.emoji}>
            {piece}
          </span>
        ) : (
          piece
        ),
      )}
    </ThemedText>
  )
}
