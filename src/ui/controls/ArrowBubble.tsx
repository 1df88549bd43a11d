import type { CSSProperties, ReactNode } from 'react'
import styles from './ArrowBubble.module.css'

interface ArrowBubbleProps {
  children: ReactNode
  arrowWidth?: number
  /** From the arrow's right end to the bubble's right edge. */
  arrowInset: number
  className?: string
}

/** A rounded box with a small arrow on its upper edge. */
export function ArrowBubble({ children, arrowWidth = 12, arrowInset, className = '' }: ArrowBubbleProps) {
  const arrow = { '--arrow-width': `${arrowWidth}px`, '--arrow-inset': `${arrowInset}px` } as CSSProperties
  return (
    <div className={`${styles.bubble} ${className}`} style={arrow}>
      <svg className={styles.arrow} viewBox="0 0 12 8" preserveAspectRatio="none" aria-hidden>
        <path d="M0 8V7L6 0L12 7V8Z" />
        <path className={styles.edge} d="M0 7L6 0L12 7" />
      </svg>
      <div className={styles.body}>{children}</div>
    </div>
  )
}
