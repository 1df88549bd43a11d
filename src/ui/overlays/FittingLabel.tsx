import { useLayoutEffect, useRef } from 'react'
import styles from './DialogFrame.module.css'

const largest = 16
const smallest = 12

/** A button's label, drawn smaller until it fits, and cut with an ellipsis when even the smallest does not. */
export function FittingLabel({ children }: { children: string }) {
  const label = useRef<HTMLSpanElement>(null)
  useLayoutEffect(() => {
    const element = label.current
    if (!element?.parentElement) return
    const fits = () => element.scrollHeight <= element.clientHeight && element.scrollWidth <= element.clientWidth
    for (let size = largest; size >= smallest; size--) {
      element.style.fontSize = `${size}px`
      if (fits()) break
    }
  }, [children])
  return (
    <span ref={label} className={`${styles.label} ${styles.fitting}`}>
      {children}
    </span>
  )
}
