import type { ReactNode } from 'react'
import styles from './RowCard.module.css'

interface RowCardProps {
  title?: string
  /** `ValueRow`s. */
  children: ReactNode
}

/** Rows that belong together, on a card with lines between them. */
export const RowCard = ({ title, children }: RowCardProps) => (
  <section className={styles.section} aria-label={title}>
    {title && <h2 className={styles.title}>{title}</h2>}
    <div className={styles.card}>{children}</div>
  </section>
)
