import type { CSSProperties } from 'react'
import styles from './CardPlaceholders.module.css'

export interface CardPlaceholdersProps {
  count: number
  /** Without them the cards lie in one row. */
  columns?: number
  /** In CSS notation. */
  gap?: string
  width?: number
  aspectRatio: string
}

/** Soft boxes where the cards will be, in their size. */
export const CardPlaceholders = ({ count, columns, gap = '8px', width, aspectRatio }: CardPlaceholdersProps) => (
  <div className={columns ? styles.grid : styles.row} style={{ gap, '--columns': columns } as CSSProperties} aria-busy="true">
    {Array.from({ length: count }, (_, place) => (
      <span key={place} className={styles.card} style={{ width, aspectRatio }} />
    ))}
  </div>
)
