import type { ReactNode } from 'react'
import styles from './SkeletonPlaceholder.module.css'

interface SkeletonPlaceholderProps {
  loading: boolean | undefined
  children: ReactNode
  className?: string
}

/** While loading, draws a soft bar over every text and picture inside. */
export const SkeletonPlaceholder = ({ loading = false, children, className = '' }: SkeletonPlaceholderProps) => (
  <div className={`${loading ? styles.placeholders : ''} ${className}`} aria-busy={loading} inert={loading}>
    {children}
  </div>
)
