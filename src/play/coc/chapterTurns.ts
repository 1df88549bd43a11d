import type { CocChapter } from '../../records/cocChapter'
import type { CocItem } from './CocItem'

// A turn belongs to the chapter in which the player has asked for it, even if the answer comes after they have moved on.

export const chapterStartIn = (items: readonly CocItem[]) => items.findLastIndex(({ isChapterStart }) => isChapterStart)

/** The move that a reply answers. The player may have made others since. */
export function moveBefore(items: readonly CocItem[], reply: CocItem): CocItem | undefined {
  const { identical } = reply.message
  const asked = identical && items.findLast((item) => item.isFromUser && item.message.identical === identical)
  return asked || items.slice(0, items.indexOf(reply)).findLast((item) => item.isFromUser || item.isChapterStart)
}
/** It stands in the current chapter, but answers a move that was made in the one before. */
export function isLateTurn(items: readonly CocItem[], reply: CocItem): boolean {
  const start = chapterStartIn(items)
  const move = moveBefore(items, reply)
  return !!move && items.indexOf(move) < start && items.indexOf(reply) > start
}
const trackerOf = ({ turn }: CocItem) => turn?.playerAwareness.objectiveTracker ?? []
/** The chapter has begun, and waits for its first answer, or the newest answer knows its clues. */
export function isReachedBy(items: readonly CocItem[], { chapterLocations }: CocChapter): boolean {
  const newest = items.findLast((item) => item.isSaved && (item.isChapterStart || (trackerOf(item).length && !isLateTurn(items, item))))
  if (!newest || newest.isChapterStart) return !!newest
  const clues = new Set(chapterLocations.flatMap((location) => location.clues.map(({ name }) => name)))
  const tracker = trackerOf(newest)
  // Two chapters may have a clue of the same name, and the AI may change one.
  return tracker.filter(({ name }) => name && clues.has(name)).length > tracker.length / 2
}
