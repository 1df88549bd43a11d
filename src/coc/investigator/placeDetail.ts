import type { Box, Room } from '../../ui/overlays/placing'

interface Place {
  top?: number
  /** Over the entry a low panel still ends beside it. */
  bottom?: number
  maxHeight: number
}
/** Under the entry, where it may take up to half the screen, or over it where there is too little room. */
export function placeDetail(entry: Box, room: Room, scaled: (length: number) => number): Place {
  const gap = scaled(8)
  const least = scaled(164)
  const top = entry.top + entry.height + gap
  const below = room.height - room.safeBottom - scaled(12) - top
  if (below < least) return { bottom: room.height - entry.top + gap, maxHeight: least }
  return { top, maxHeight: Math.min(below, room.height / 2) }
}
