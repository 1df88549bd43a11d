import { type ReactNode, useEffect, useRef } from 'react'
import { followPull, rightEdge } from '../../kit/pullGesture'
import styles from './PullToLoadStrip.module.css'

interface PullToLoadStripProps {
  children: ReactNode
  /** Called when the strip is pulled beyond its end. If not given, it only scrolls. */
  onLoad?: () => void
  className?: string
}

const trigger = 50

/** A row that scrolls sideways; pulled beyond its end it runs an action, such as opening the full list. */
export function PullToLoadStrip({ children, onLoad, className = '' }: PullToLoadStripProps) {
  const strip = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const load = useRef(onLoad)
  load.current = onLoad
  useEffect(() => {
    if (!strip.current) return
    let pulled = 0
    const show = (distance: number) => {
      pulled = distance
      if (content.current) content.current.style.transform = distance ? `translateX(${-distance / 2}px)` : ''
    }
    return followPull(strip.current, rightEdge, {
      isEnabled: () => !!load.current,
      move: show,
      release: () => {
        const isFar = pulled >= trigger
        show(0)
        if (isFar) load.current?.()
      },
    })
  }, [])
  return (
    <div ref={strip} className={`${styles.strip} ${className}`}>
      <div ref={content} className={styles.content}>
        {children}
      </div>
    </div>
  )
}
