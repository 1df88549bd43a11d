import type { ReactNode, Ref } from 'react'
import styles from './FormColumn.module.css'

interface FormColumnProps {
  children: ReactNode
  /** The page's main button, which stays below the form. */
  bar: ReactNode
  /** What scrolls. */
  ref?: Ref<HTMLDivElement>
}

/** The fields of a page, from top to bottom. */
export const FormColumn = ({ children, bar, ref }: FormColumnProps) => (
  <div className={styles.column}>
    <div ref={ref} className={styles.form}>
      {children}
    </div>
    <div className={styles.bar}>{bar}</div>
  </div>
)
