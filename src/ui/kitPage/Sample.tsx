import type { ReactNode } from 'react'
import styles from './Sample.module.css'

/** One view in one state, or several side by side in a `row`. */
export const Sample = ({ title, row, children }: { title: string; row?: boolean; children: ReactNode }) => (
  <section className={styles.sample}>
    <h2 className={styles.title}>{title}</h2>
    <div className={row ? styles.row : styles.column}>{children}</div>
  </section>
)
