import type { ReactNode } from 'react'
import { type Color, cssColor } from '../theme/palette'
import styles from './DashedBorderBox.module.css'

interface DashedBorderBoxProps {
  children?: ReactNode
  color?: Color
  /** Lengths of a dash and of the gap after it. */
  dash?: readonly [on: number, off: number]
  radius?: number
  strokeWidth?: number
  className?: string
}

export function DashedBorderBox(props: DashedBorderBoxProps) {
  const { children, color = '#a6a6a6', dash = [5, 3], radius = 8, strokeWidth = 1, className = '' } = props
  const size = `calc(100% - ${strokeWidth}px)`
  return (
    <div className={`${styles.box} ${className}`}>
      <svg className={styles.outline} aria-hidden>
        <rect
          x={strokeWidth / 2}
          y={strokeWidth / 2}
          rx={radius - strokeWidth / 2}
          style={{ width: size, height: size }}
          fill="none"
          stroke={cssColor(color)}
          strokeWidth={strokeWidth}
          strokeDasharray={dash.join(' ')}
        />
      </svg>
      {children}
    </div>
  )
}
