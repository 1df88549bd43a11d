import { useEffect, useState } from 'react'
import styles from './CyclingDots.module.css'

const step = 500

/** Says that something is going on: none, one, two, three dots, in a place that stays as wide. */
export function CyclingDots({ running = true }: { running?: boolean }) {
  const [count, setCount] = useState(0)
  useEffect(() => {
    if (!running) return
    const timer = setInterval(() => setCount((shown) => (shown + 1) % 4), step)
    return () => clearInterval(timer)
  }, [running])
  return (
    <span className={styles.dots} aria-hidden>
      {'.'.repeat(count)}
    </span>
  )
}
