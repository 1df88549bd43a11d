import type { ReactNode } from 'react'
import styles from './BarColumn.module.css'

interface BarColumnProps {
  /** One of them fills the room and scrolls. */
  children: ReactNode
  /** The page's main button. */
  bar: ReactNode
}

/** A page's content, and a bar that stays below it. */
export const BarColumn = ({ children, bar }: BarColumnProps) => (
  <div className={styles.column}>
    {children}
    <div className={styles.bar}>{bar}</div>
  </div>
)
