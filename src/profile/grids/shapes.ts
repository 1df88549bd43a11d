import type { CardPlaceholdersProps } from '../../creations/lists/CardPlaceholders'

export interface GridShape {
  columns: number
  gap: number
  /** The aspect ratio of a card. */
  aspectRatio: string
}
export const characterShape: GridShape = { columns: 3, gap: 4, aspectRatio: '2 / 3' }
export const worldBookShape: GridShape = { columns: 2, gap: 12, aspectRatio: '44 / 71' }
export const dreamShape: GridShape = { columns: 3, gap: 4, aspectRatio: '117 / 232' }

/** Fills the screen. */
export const placeholdersOf = ({ columns, gap, aspectRatio }: GridShape): CardPlaceholdersProps => ({
  count: columns * columns,
  columns,
  gap: `${gap}px`,
  aspectRatio,
})
