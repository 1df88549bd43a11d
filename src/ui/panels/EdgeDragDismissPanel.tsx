import { type ReactNode, useEffect, useRef } from 'react'
import { nav } from '../../kit/navigator'
import styles from './EdgeDragDismissPanel.module.css'
import { followDrag } from './followDrag'

interface EdgeDragDismissPanelProps {
  children: ReactNode
  panelWidth: number
  /** Without it the panel's page closes. */
  onDismiss?: () => void
}

const flick = 600
const settleTime = 200

/** A panel at the right edge of the screen that can be dragged away to the right. If it is let go too early, it comes back. */
export function EdgeDragDismissPanel({ children, panelWidth, onDismiss = () => nav.closeRoute() }: EdgeDragDismissPanelProps) {
  const panel = useRef<HTMLDivElement>(null)
  const dismiss = useRef(onDismiss)
  dismiss.current = onDismiss

  useEffect(() => {
    const { current } = panel
    if (!current) return
    let offset = 0
    let settlesUntil = 0
    const show = (to: number) => {
      offset = Math.min(panelWidth, Math.max(0, to))
      current.style.transform = offset ? `translateX(${offset}px)` : ''
    }
    return followDrag(current, {
      axis: 'x',
      canStart: () => performance.now() > settlesUntil,
      start: () => current.toggleAttribute('data-dragged', true),
      move: (distance) => show(offset + distance),
      end: (speed) => {
        current.toggleAttribute('data-dragged', false)
        if (offset > panelWidth / 3 || speed > flick) return dismiss.current()
        settlesUntil = performance.now() + settleTime
        show(0)
      },
    })
  }, [panelWidth])

  return (
    <div ref={panel} className={styles.panel} style={{ width: panelWidth }}>
      {children}
    </div>
  )
}
