import type { ReactNode } from 'react'
import styles from './OnlyHeard.module.css'

/** Text that only screen readers read out. It is not visible. */
export function OnlyHeard({ as: Tag = 'p', children }: { as?: 'p' | 'h1'; children: ReactNode }) {
  return <Tag className={styles.text}>{children}</Tag>
}
