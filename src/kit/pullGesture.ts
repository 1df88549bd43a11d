import { type Grip, gripAt, marksText } from './finger'

interface Pull {
  /** Whether the gesture may start on the element that a finger touches. */
  isEnabled(target: Element): boolean
  /** How far the finger has pulled the content away from its edge. */
  move(distance: number): void
  /** Called when the finger lifts, with the average speed of the pull in pixels a millisecond. */
  release(speed: number): void
}
interface Edge {
  isReached(scroller: HTMLElement): boolean
  /** Splits the finger's movement into the part away from the edge and the part across. */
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

/** Takes over a finger that drags on where the scroller has reached its edge. Returns a function that ends this. */
export function followPull(scroller: HTMLElement, edge: Edge, pull: Pull) {
  let from: { x: number; y: number; time: number } | undefined
  let grip: Grip = 'none'
  /** How far the finger is from where it came down. */
  let way = 0
  /** How far it had come when the content set out. */
  let lead = 0

  const start = ({ touches, target, timeStamp }: TouchEvent) => {
    const finger = touches[0]
    const pulls = finger && touches.length === 1 && edge.isReached(scroller) && pull.isEnabled(target as Element)
    // The values are copied because Safari reuses the touch object.
    from = pulls ? { x: finger.clientX, y: finger.clientY, time: timeStamp } : undefined
  }
  const move = (event: TouchEvent) => {
    const touch = event.touches[0]
    if (!from || !touch) return
    const { away, aside } = edge.measure(touch.clientX - from.x, touch.clientY - from.y)
    if (grip === 'none' && (away <= aside || marksText(event.timeStamp))) {
      from = undefined
      return
    }
    if (event.cancelable) event.preventDefault()
    if (grip !== 'dragged') {
      grip = gripAt(Math.hypot(away, aside))
      if (grip !== 'dragged') return
      // The content sets out from where it lies, and does not jump after the finger.
      lead = away
    }
    way = away
    pull.move(Math.max(0, way - lead))
  }
  const end = ({ type, timeStamp }: TouchEvent) => {
    const time = timeStamp - (from?.time ?? 0)
    from = undefined
    const wasPulled = grip === 'dragged'
    grip = 'none'
    if (!wasPulled) return
    pull.release(type === 'touchend' ? way / time : 0)
  }

  // A listener that may cancel the touch delays scrolling, so it is only there while the content can be pulled.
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
