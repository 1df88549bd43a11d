import { isChineseLocale } from '../../i18n/translate'
import type { ChapterClue, ClueSource } from '../../records/cocChapterDraft'

export const mostScenes = 3
export const mostPoints = 3
export const mostClues = 5

/** Updates the clues after places were renamed. */
export const relabelled = (clues: readonly ChapterClue[], sources: readonly ClueSource[]) =>
  clues.map((clue) => {
    const source = sources.find(({ id }) => id === clue.source?.id)
    return source ? clue.copy({ source }) : clue
  })
/** Leaves out the clues that are found at these points. */
export const withoutPoints = (clues: readonly ChapterClue[], points: readonly { linkIds: string }[]) =>
  clues.filter(({ source }) => !points.some(({ linkIds }) => linkIds === source?.id))

/** Places and clues are identified by their index. */
export function numbered<T extends { index: number }>(items: readonly T[]): T[] {
  for (const [index, item] of items.entries()) item.index = index
  return [...items]
}

/** The longest name of a chapter, place or explore point. */
export const nameLength = () => (isChineseLocale() ? 12 : 24)
