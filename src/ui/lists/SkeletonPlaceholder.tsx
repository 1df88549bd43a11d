import type { ReactNode } from 'react'
import styles from './SkeletonPlaceholder.module.css'

interface SkeletonPlaceholderProps {
  /** While on, the child's texts and pictures are grey blocks. */
  isLoading: boolean
  children: ReactNode
  className?: string
}
export const SkeletonPlaceholder = ({ isLoading, children, className = '' }: SkeletonPlaceholderProps) => (
  <div className={`${isLoading ? styles.skeleton : ''} ${className}`} aria-busy={isLoading} inert={isLoading}>
    {children}
  </div>
)
