export interface Pull {
  /** Asked when a finger touches `target`. */
  isEnabled(target: Element): boolean
  /** How far the finger has pulled the content away from its edge. */
  move(distance: number): void
  /** Hears the speed of the whole pull, in pixels a millisecond. */
  release(speed: number): void
}
interface Edge {
  isReached(scroller: HTMLElement): boolean
  /** The finger's way, split into that away from the edge and that aside. */
  measure(dx: number, dy: number): { away: number; aside: number }
}
export const topEdge: Edge = {
  isReached: ({ scrollTop }) => scrollTop <= 0,
  measure: (dx, dy) => ({ away: dy, aside: Math.abs(dx) }),
}
export const rightEdge: Edge = {
  isReached: ({ scrollWidth, clientWidth, scrollLeft }) => scrollWidth - clientWidth - scrollLeft < 2,
  measure: (dx, dy) => ({ away: -dx, aside: Math.abs(dy) }),
}

/** Takes over a finger that drags on where the scroller has reached its edge. Returns the end of the watching. */
export function followPull(scroller: HTMLElement, edge: Edge, pull: Pull) {
  let from: { x: number; y: number; time: number } | undefined
  let distance = 0
  let isPulling = false

  const start = ({ touches, target, timeStamp }: TouchEvent) => {
    const finger = touches[0]
    const pulls = finger && touches.length === 1 && edge.isReached(scroller) && pull.isEnabled(target as Element)
    // Safari uses the finger's object again.
    from = pulls ? { x: finger.clientX, y: finger.clientY, time: timeStamp } : undefined
  }
  const move = (event: TouchEvent) => {
    const touch = event.touches[0]
    if (!from || !touch) return
    const { away, aside } = edge.measure(touch.clientX - from.x, touch.clientY - from.y)
    if (!isPulling && away <= aside) {
      from = undefined
      return
    }
    isPulling = true
    distance = Math.max(0, away)
    if (event.cancelable) event.preventDefault()
    pull.move(distance)
  }
  const end = ({ type, timeStamp }: TouchEvent) => {
    const time = timeStamp - (from?.time ?? 0)
    from = undefined
    if (!isPulling) return
    isPulling = false
    pull.release(type === 'touchend' ? distance / time : 0)
  }

  // The browser waits for this listener before it scrolls, so it is there only while the content can be pulled.
  let watches = false
  const watchAtEdge = () => {
    const should = edge.isReached(scroller)
    if (should === watches) return
    watches = should
    if (should) scroller.addEventListener('touchmove', move, { passive: false })
    else scroller.removeEventListener('touchmove', move)
  }
  watchAtEdge()
  const listening = new AbortController()
  const passive = { passive: true, signal: listening.signal }
  scroller.addEventListener('scroll', watchAtEdge, passive)
  scroller.addEventListener('touchstart', start, passive)
  scroller.addEventListener('touchend', end, passive)
  scroller.addEventListener('touchcancel', end, passive)
  return () => {
    listening.abort()
    scroller.removeEventListener('touchmove', move)
  }
}
