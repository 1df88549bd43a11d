import { type FocusEvent, type ReactNode, useEffect, useLayoutEffect, useRef } from 'react'
import { followDrag } from '../panels/followDrag'
import styles from './SwipeRow.module.css'

interface SwipeRowProps {
  children: ReactNode
  /** What a swipe brings in at the row's far edge. */
  actions: ReactNode
  /** The actions' share of the row's width. */
  extent: number
  /** Set by the list, so that only one of its rows is open at a time. */
  isOpen: boolean
  onOpenChange: (isOpen: boolean) => void
}

const flick = 300

/** A row that is swiped aside to show its actions; the keyboard opens it by reaching them. */
export function SwipeRow({ children, actions, extent, isOpen, onOpenChange }: SwipeRowProps) {
  const row = useRef<HTMLDivElement>(null)
  const latest = useRef({ isOpen, onOpenChange })
  latest.current = { isOpen, onOpenChange }
  const openPlace = `translateX(${-extent * 100}%)`

  useLayoutEffect(() => {
    if (row.current) row.current.style.transform = isOpen ? openPlace : ''
  }, [isOpen, openPlace])
  useEffect(() => {
    const { current } = row
    if (!current) return
    let offset = 0
    const width = () => extent * current.offsetWidth
    return followDrag(current, {
      axis: 'x',
      start: () => {
        offset = latest.current.isOpen ? -width() : 0
        current.toggleAttribute('data-dragged', true)
      },
      move: (distance) => {
        offset = Math.min(0, Math.max(-width(), offset + distance))
        current.style.transform = `translateX(${offset}px)`
      },
      end: (speed) => {
        const opens = Math.abs(speed) > flick ? speed < 0 : offset < -width() / 2
        current.toggleAttribute('data-dragged', false)
        current.style.transform = opens ? openPlace : ''
        latest.current.onOpenChange(opens)
      },
    })
  }, [extent, openPlace])

  const openByKey = ({ target }: FocusEvent) => {
    if (target.matches(':focus-visible')) onOpenChange(true)
  }
  return (
    <div className={styles.frame}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the keyboard closes the row by leaving its actions */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: same */}
      <div ref={row} className={styles.row} onClick={(event) => isOpen && event.target === event.currentTarget && onOpenChange(false)}>
        <div style={{ pointerEvents: isOpen ? 'none' : undefined }}>{children}</div>
        <fieldset className={styles.actions} style={{ width: `${extent * 100}%` }} onFocus={openByKey} onBlur={() => onOpenChange(false)}>
          {actions}
        </fieldset>
      </div>
    </div>
  )
}
