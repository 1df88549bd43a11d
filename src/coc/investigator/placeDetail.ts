import type { Box, Room } from '../../ui/overlays/placing'

interface Place {
  top?: number
  /** Above the entry, this keeps a small panel close to it. */
  bottom?: number
  maxHeight: number
}
/** Places the panel below the entry, with up to half of the screen, or above it if there is too little room. */
export function placeDetail(entry: Box, room: Room, scaled: (length: number) => number): Place {
  const gap = scaled(8)
  const least = scaled(164)
  const top = entry.top + entry.height + gap
  const below = room.height - room.safeBottom - scaled(12) - top
  if (below < least) return { bottom: room.height - entry.top + gap, maxHeight: least }
  return { top, maxHeight: Math.min(below, room.height / 2) }
}
