import { useLayoutEffect, useRef, useState } from 'react'
import styles from './StepProgressOutline.module.css'

const radius = 20

/** Shows progress from 0 to 10 as a line along the top, right and lower edge of the card around it. */
export function StepProgressOutline({ steps }: { steps: number }) {
  const element = useRef<SVGSVGElement>(null)
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 })
  useLayoutEffect(() => {
    // Older phones confuse the size of an SVG drawing with that of its element, so the card is measured.
    const card = element.current?.parentElement
    if (!card) return
    const observer = new ResizeObserver(() => setSize({ width: card.clientWidth, height: card.clientHeight }))
    observer.observe(card)
    return () => observer.disconnect()
  }, [])
  const path = `M0 0H${width - radius}a${radius} ${radius} 0 0 1 ${radius} ${radius}V${height - radius}a${radius} ${radius} 0 0 1 -${radius} ${radius}H0`
  const share = Math.min(Math.max(steps / 10, 0), 1)
  return (
    <svg ref={element} className={styles.outline} aria-hidden>
      {width > 2 * radius && (
        <>
          <path d={path} />
          {share > 0 && <path className={styles.done} d={path} pathLength={1} strokeDasharray={`${share} 1`} />}
        </>
      )}
    </svg>
  )
}
