import { type CSSProperties, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import styles from './FadingScrollBox.module.css'

interface FadingScrollBoxProps {
  children: ReactNode
  /** Zero for a text that is scrolled by keyboard too. */
  tabIndex?: 0
  className?: string
  style?: CSSProperties
  ref?: Ref<HTMLDivElement>
}

/** Scrolls up and down, and fades at its lower edge while there is more to read. */
export function FadingScrollBox({ children, className = '', ref, ...box }: FadingScrollBoxProps) {
  const scroller = useRef<HTMLDivElement>(null)
  const end = useRef<HTMLDivElement>(null)
  const [moreBelow, setMoreBelow] = useState(false)
  useImperativeHandle(ref, () => scroller.current as HTMLDivElement, [])
  useEffect(() => {
    if (!end.current) return
    const options = { root: scroller.current, rootMargin: '0px 0px 4px' }
    const observer = new IntersectionObserver(([entry]) => setMoreBelow(!entry?.isIntersecting), options)
    observer.observe(end.current)
    return () => observer.disconnect()
  }, [])
  return (
    <div {...box} ref={scroller} className={`${styles.box} ${moreBelow ? styles.moreBelow : ''} ${className}`}>
      {children}
      <div ref={end} />
    </div>
  )
}
