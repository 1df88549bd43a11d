import type { CSSProperties, ReactNode } from 'react'
import { coverDecoration } from '../theme/decorations'
import styles from './PlayPanel.module.css'

interface PlayPanelProps {
  title: string
  children: ReactNode
  /** At both sides of the content, in units of the design. */
  sidePadding?: number
}

/** The framed sheet on which the journal and the chapters of a play are written. */
export const PlayPanel = ({ title, children, sidePadding = 48 }: PlayPanelProps) => {
  const look = { ...coverDecoration('assets/images/play/world_book_coc_play_map_view_bg.png'), '--side': sidePadding } as CSSProperties
  return (
    <section className={styles.panel} style={look} aria-label={title}>
      <h1 className={styles.title}>{title}</h1>
      <div className={styles.content}>{children}</div>
    </section>
  )
}
