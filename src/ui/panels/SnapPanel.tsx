import { observer } from 'mobx-react-lite'
import { type CSSProperties, type KeyboardEvent, type ReactNode, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { translate } from '../../i18n/translate'
import { keepFieldInSight } from '../forms/fieldInSight'
import { dismissKeyboard } from '../forms/keyboard'
import { followDrag } from './followDrag'
import styles from './SnapPanel.module.css'
import { type SnapPanelController, stopAfterDrag } from './SnapPanelController'

interface SnapPanelProps {
  controller: SnapPanelController
  children: ReactNode
  /** Directly above the panel, and moves with it. */
  header?: ReactNode
}

const moveTime = 300

/**
 * While the panel moves, it has its largest height, so that only its position changes. Views that scroll inside it add
 * `--lent-room` at their end, or the browser would scroll them back by that amount.
 */
function useMotion() {
  const [isMoving, setMoving] = useState(false)
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined)
  const begin = useCallback(() => {
    clearTimeout(rest.current)
    setMoving(true)
  }, [])
  const comeToRest = useCallback(() => {
    begin()
    rest.current = setTimeout(() => setMoving(false), moveTime)
  }, [begin])
  return { isMoving, begin, comeToRest }
}

/**
 * A sheet over a page that is dragged up and down between three stops. Dragged down, it closes the keyboard. The page around
 * it is positioned and as high as the panel may reach.
 */
export const SnapPanel = observer(function SnapPanel({ controller, children, header }: SnapPanelProps) {
  const { position, stops } = controller
  const panel = useRef<HTMLDivElement>(null)
  const dragged = useRef(position)
  const shown = useRef(position)
  const { isMoving, begin, comeToRest } = useMotion()
  // The keyboard may have opened while the panel was still moving.
  useLayoutEffect(() => {
    if (!isMoving && panel.current?.contains(document.activeElement)) keepFieldInSight()
  }, [isMoving])
  useLayoutEffect(() => {
    dragged.current = position
    if (panel.current) panel.current.style.transform = `translateY(${position}px)`
    if (shown.current === position) return
    shown.current = position
    comeToRest()
  }, [position, comeToRest])

  useEffect(() => {
    const { current } = panel
    if (!current) return
    const show = (top: number) => {
      dragged.current = top
      current.style.transform = `translateY(${top}px)`
    }
    return followDrag(current, {
      axis: 'y',
      start: () => {
        begin()
        current.toggleAttribute('data-dragged', true)
      },
      move: (distance) => show(Math.min(current.parentElement?.clientHeight ?? 0, Math.max(0, dragged.current + distance))),
      end: (speed) => {
        current.toggleAttribute('data-dragged', false)
        const stop = stopAfterDrag(dragged.current, speed, controller.stops)
        show(stop)
        comeToRest()
        controller.moveTo(stop)
        if (stop > controller.stops[0]) dismissKeyboard()
      },
    })
  }, [controller, begin, comeToRest])

  const step = (event: KeyboardEvent) => {
    const by = { ArrowUp: -1, ArrowDown: 1 }[event.key]
    const next = by && stops[stops.indexOf(position) + by]
    if (!by) return
    event.preventDefault()
    if (next !== undefined) controller.moveTo(next)
  }
  const size = isMoving ? { height: '100%', '--lent-room': `${position}px` } : { height: `calc(100% - ${position}px)` }
  return (
    <div ref={panel} className={styles.place} style={size as CSSProperties}>
      {header}
      <div className={styles.panel}>
        <div
          className={styles.handle}
          role="slider"
          tabIndex={0}
          aria-label={translate('panel_height')}
          aria-orientation="vertical"
          aria-valuemin={0}
          aria-valuemax={2}
          aria-valuenow={2 - Math.max(0, stops.indexOf(position))}
          onKeyDown={step}
        />
        <div className={styles.content}>{children}</div>
      </div>
    </div>
  )
})
