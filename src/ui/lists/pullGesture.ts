export interface Pull {
  isEnabled(): boolean
  /** How far the finger has pulled the top of the list down. */
  move(distance: number): void
  release(): void
}

/** Takes over a finger that drags down from the top of the list. Returns the end of the watching. */
export function followPull(scroller: HTMLElement, pull: Pull) {
  let from: { x: number; y: number } | undefined
  let isPulling = false

  const start = ({ touches }: TouchEvent) => {
    const touch = touches[0]
    const starts = touch && touches.length === 1 && scroller.scrollTop <= 0 && pull.isEnabled()
    from = starts ? { x: touch.clientX, y: touch.clientY } : undefined
  }
  const move = (event: TouchEvent) => {
    const touch = event.touches[0]
    if (!from || !touch) return
    const across = Math.abs(touch.clientX - from.x)
    const down = touch.clientY - from.y
    if (!isPulling && (down <= across || event.defaultPrevented)) {
      from = undefined
      return
    }
    isPulling = true
    if (event.cancelable) event.preventDefault()
    pull.move(Math.max(0, down))
  }
  const end = () => {
    from = undefined
    if (!isPulling) return
    isPulling = false
    pull.release()
  }

  // The browser must wait for this listener before it scrolls, so it is there only while the list can be pulled.
  let watches = false
  const watchAtTop = () => {
    const should = scroller.scrollTop <= 0
    if (should === watches) return
    watches = should
    if (should) scroller.addEventListener('touchmove', move, { passive: false })
    else scroller.removeEventListener('touchmove', move)
  }
  watchAtTop()
  const listening = new AbortController()
  const passive = { passive: true, signal: listening.signal }
  scroller.addEventListener('scroll', watchAtTop, passive)
  scroller.addEventListener('touchstart', start, passive)
  scroller.addEventListener('touchend', end, passive)
  scroller.addEventListener('touchcancel', end, passive)
  return () => {
    listening.abort()
    scroller.removeEventListener('touchmove', move)
  }
}
