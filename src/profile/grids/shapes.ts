import type { CardPlaceholdersProps } from '../../discovery/discover/CardPlaceholders'
import { screen } from '../../ui/theme/scale'

export interface GridShape {
  columns: number
  gap: number
  /** Width by height of a card. */
  card: [number, number]
}
export const characterShape: GridShape = { columns: 3, gap: 4, card: [2, 3] }
export const worldBookShape: GridShape = { columns: 2, gap: 12, card: [44, 71] }
export const dreamShape: GridShape = { columns: 3, gap: 4, card: [117, 232] }

/** Of the lists' pages, on each side. */
const padding = 16

/** For a `GridView`. A list that knows its height need not move the page once its cards are there. */
export function gridOf({ columns, gap, card: [width, height] }: GridShape) {
  const cardWidth = (screen.width - 2 * padding - (columns - 1) * gap) / columns
  return { columns, gap, cellHeight: (cardWidth * height) / width }
}
/** Fills the screen. */
export const placeholdersOf = ({ columns, gap, card }: GridShape): CardPlaceholdersProps => ({
  count: columns * columns,
  columns,
  gap: `${gap}px`,
  aspectRatio: card.join(' / '),
})
