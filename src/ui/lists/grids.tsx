import type { ReactNode } from 'react'
import { Cells, type CellsProps } from './Cells'

interface ItemsProps<T> extends Pick<CellsProps<T>, 'items' | 'keyOf' | 'children' | 'className'> {
  /** Between two rows. */
  gap?: number
}
interface GridProps<T> extends ItemsProps<T> {
  columns?: number
  /** Between two columns. */
  columnGap?: number
}
/** The assumed height of a cell with a picture, until one was measured. */
const estimate = 200

// These lists and grids use whatever scrolls around them, and only draw the items near the screen.

export const ItemList = <T,>({ gap = 0, ...cells }: ItemsProps<T>): ReactNode => (
  <Cells {...cells} grid={{ columns: 1, rowGap: gap, columnGap: 0, aligned: false }} />
)

/** Cells of one row start at the same height. */
export const GridView = <T,>({ columns = 2, gap = 8, columnGap = gap, ...cells }: GridProps<T>): ReactNode => (
  <Cells {...cells} estimate={estimate} grid={{ columns, rowGap: gap, columnGap, aligned: true }} />
)

/** Each cell goes to the column that is shortest so far. */
export const MasonryGrid = <T,>({ gap = 16, ...cells }: ItemsProps<T>): ReactNode => (
  <Cells {...cells} estimate={estimate} grid={{ columns: 2, rowGap: gap, columnGap: 8, aligned: false }} />
)
