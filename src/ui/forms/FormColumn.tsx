import type { ReactNode, Ref } from 'react'
import { BarColumn } from '../controls/BarColumn'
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
  <BarColumn bar={bar}>
    <div ref={ref} className={styles.form}>
      {children}
    </div>
  </BarColumn>
)
