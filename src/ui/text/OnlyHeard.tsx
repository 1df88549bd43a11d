import type { ReactNode } from 'react'
import styles from './OnlyHeard.module.css'

/** What a screen reader says and nobody sees. */
export function OnlyHeard({ as: Tag = 'p', children }: { as?: 'p' | 'h1'; children: ReactNode }) {
  return <Tag className={styles.text}>{children}</Tag>
}
