import { type ReactNode, useEffect, useRef, useState } from 'react'
import styles from './FadingEdgeScrollView.module.css'
import { followHiddenEnds } from './hiddenEnds'

interface FadingEdgeScrollViewProps {
  /** One element that scrolls. */
  children: ReactNode
  axis?: 'horizontal' | 'vertical'
  /** Where the fade begins, as a share of the length. */
  fadeFrom?: number
  className?: string
}

const hiddenRest = 4

/** Fades the end of a scroll view as long as there is more to scroll. */
export function FadingEdgeScrollView({ children, axis = 'horizontal', fadeFrom = 0.8, className = '' }: FadingEdgeScrollViewProps) {
  const frame = useRef<HTMLDivElement>(null)
  const [fades, setFades] = useState(false)
  useEffect(() => {
    const view = frame.current?.firstElementChild
    if (view) return followHiddenEnds(view, axis, (_before, behind) => setFades(behind > hiddenRest))
  })
  const direction = axis === 'horizontal' ? 'to right' : 'to bottom'
  return (
    <div
      ref={frame}
      className={`${styles.frame} ${className}`}
      style={fades ? { maskImage: `linear-gradient(${direction}, #000 ${fadeFrom * 100}%, transparent)` } : undefined}
    >
      {children}
    </div>
  )
}
