import { type KeyboardEvent, type MouseEvent, type ReactNode, type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { animate } from '../../kit/motion'
import { useBack } from '../../kit/NavigatorView'
import { boxWithin, layerOf, roomOf } from './measuring'
import styles from './Popover.module.css'
import type { Box, Room } from './placing'

/** Puts the panel beside its anchor, by its style. */
export type Arrange = (panel: HTMLElement, anchor: Box, room: Room) => void

interface PopoverProps {
  layer: HTMLElement
  anchor: RefObject<HTMLElement | null>
  arrange: Arrange
  onClose: () => void
  /** A tap on the panel itself also closes it. */
  closesOnAnyTap?: boolean
  /** How long it fades in and out. */
  fade?: number
  className?: string
  children: ReactNode
}

/** React passes events in the panel on to the views around its anchor, which must not react to them. */
const stop = (event: KeyboardEvent | MouseEvent | { stopPropagation: () => void }) => event.stopPropagation()

function Popover({ layer, anchor, arrange, onClose, closesOnAnyTap, fade = 0, className = '', children }: PopoverProps) {
  const backdrop = useRef<HTMLDivElement>(null)
  const panel = useRef<HTMLDivElement>(null)
  const leaving = useRef(false)

  const close = () => {
    if (leaving.current) return
    leaving.current = true
    anchor.current?.focus({ preventScroll: true })
    const fading = animate(panel.current, { opacity: 0 }, { duration: fade, fill: 'forwards' })
    if (fading) fading.onfinish = onClose
    else onClose()
  }
  useBack(() => {
    close()
    return true
  })
  useLayoutEffect(() => {
    const settle = () => {
      if (backdrop.current && panel.current && anchor.current)
        arrange(panel.current, boxWithin(backdrop.current, anchor.current.getBoundingClientRect()), roomOf(backdrop.current))
    }
    settle()
    // The page may move, too, as the keyboard closes.
    const size = new ResizeObserver(settle)
    if (backdrop.current) size.observe(backdrop.current)
    return () => size.disconnect()
  }, [anchor, arrange])
  useLayoutEffect(() => {
    panel.current?.focus({ preventScroll: true })
    animate(panel.current, { opacity: [0, 1] }, { duration: fade })
  }, [fade])

  const press = (event: MouseEvent) => {
    event.stopPropagation()
    if (closesOnAnyTap || event.target === event.currentTarget) close()
  }
  const closeByKey = (event: KeyboardEvent) => {
    event.stopPropagation()
    if (event.key !== 'Escape' && event.key !== 'Tab') return
    event.preventDefault()
    close()
  }
  return createPortal(
    // biome-ignore lint/a11y/noStaticElementInteractions: takes the taps beside the panel
    <div ref={backdrop} className={styles.backdrop} onClick={press} onKeyDown={closeByKey} onPointerDown={stop} onContextMenu={stop}>
      <div ref={panel} className={`${styles.panel} ${className}`} role="note" tabIndex={-1}>
        {children}
      </div>
    </div>,
    layer,
  )
}

/**
 * Shows a panel over the page, beside the element that has the ref `anchor`. It closes when the user taps beside it or goes
 * back, and with its page.
 */
export function usePopover({ children, ...look }: Omit<PopoverProps, 'layer' | 'anchor' | 'onClose'>) {
  const anchor = useRef<HTMLElement>(null)
  const [layer, setLayer] = useState<HTMLElement>()
  // A page that is covered by another one keeps its state, but its popover is closed.
  useEffect(() => () => setLayer(undefined), [])
  return {
    anchor,
    isOpen: !!layer,
    open: () => anchor.current && setLayer(layerOf(anchor.current)),
    popover: layer && (
      <Popover {...look} layer={layer} anchor={anchor} onClose={() => setLayer(undefined)}>
        {children}
      </Popover>
    ),
  }
}
