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
/** It belongs to the current chapter. */
export const isOfChapter = (items: readonly CocItem[], item: CocItem) =>
  items.indexOf(item) > chapterStartIn(items) && !isLateTurn(items, item)
