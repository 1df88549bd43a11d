import type { ReactNode } from 'react'
import styles from './SkeletonPlaceholder.module.css'

/** Draws a soft bar over every text and picture inside, which stand for what is still loading. */
export const SkeletonPlaceholder = ({ children, className = '' }: { children: ReactNode; className?: string }) => (
  <div className={`${styles.placeholders} ${className}`} aria-busy inert>
    {children}
  </div>
)
