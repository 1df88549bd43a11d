import type { ReactNode } from 'react'
import { BarColumn } from '../controls/BarColumn'
import styles from './FormColumn.module.css'

interface FormColumnProps {
  children: ReactNode
  /** The page's main button, which stays below the form. */
  bar: ReactNode
}

/** The fields of a page, from top to bottom. */
export const FormColumn = ({ children, bar }: FormColumnProps) => (
  <BarColumn bar={bar}>
    <div className={styles.form}>{children}</div>
  </BarColumn>
)
