import type { ReactNode } from 'react'
import { CardPlaceholders } from '../../creations/lists/CardPlaceholders'
import type { CellKey } from '../../ui/lists/cellLayout'
import { GridView } from '../../ui/lists/grids'
import styles from './AlbumGrid.module.css'

interface AlbumGridProps<T> {
  items: readonly T[]
  keyOf: (item: T, index: number) => CellKey
  children: (item: T) => ReactNode
}
/** Pictures three in a row, all of one shape. */
export const AlbumGrid = <T,>({ children, ...grid }: AlbumGridProps<T>): ReactNode => (
  <div className={styles.grid}>
    <GridView {...grid} columns={3} gap={12} columnGap={8}>
      {(item) => <div className={styles.cell}>{children(item)}</div>}
    </GridView>
  </div>
)
export const albumPlaceholders = (
  <div className={styles.placeholders}>
    <CardPlaceholders count={9} columns={3} gap="12px 8px" aspectRatio="115 / 164" />
  </div>
)
