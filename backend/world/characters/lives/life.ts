/** What somebody answers when asked about themselves, each in three languages. */
export interface Life {
  /** Their work, and what they are at just now. */
  does: string
  likes: string
  fears: string
  home: string
  /** When invited somewhere. */
  leaves: string
  /** Cannot leave, and shows something here instead. */
  bound?: boolean
}
export type Lives = Record<string, Life>
