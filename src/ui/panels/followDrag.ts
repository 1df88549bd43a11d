import { type Grip, gripAt, marksText } from '../../kit/finger'

export interface Drag {
  axis: 'x' | 'y'
  /** If it returns false, this touch is ignored. */
  canStart?(): boolean
  start?(): void
  /** By how much the finger went on since the last call. */
  move(distance: number): void
  /** Speed in pixels a second, positive to the right or down. */
  end(speed: number): void
}

const speedWindow = 100

/** Whether a finger that moves this far along the axis scrolls the element or anything around it, up to `outermost`. */
function scrollsOn(element: Element, outermost: Element, axis: 'x' | 'y', distance: number) {
  for (let box: Element | null = element; box && outermost.contains(box); box = box.parentElement) {
    const { scrollLeft, scrollTop, scrollWidth, scrollHeight, clientWidth, clientHeight } = box
    const [before, all] = axis === 'x' ? [scrollLeft, scrollWidth - clientWidth] : [scrollTop, scrollHeight - clientHeight]
    const style = getComputedStyle(box)
    const rest = distance > 0 ? before : all - before
    if (rest >= 1 && /auto|scroll/.test(axis === 'x' ? style.overflowX : style.overflowY)) return true
  }
  return false
}

/**
 * A finger or mouse that drags along one axis. Where the finger touches something that scrolls that way, the browser scrolls
 * it instead. Returns a function that ends this.
 */
export function followDrag(element: HTMLElement, drag: Drag) {
  let grip: Grip = 'none'
  const along = (event: PointerEvent) => (drag.axis === 'x' ? event.clientX : event.clientY)
  const across = (event: PointerEvent) => (drag.axis === 'x' ? event.clientY : event.clientX)

  const press = (down: PointerEvent) => {
    if (!down.isPrimary || down.button || drag.canStart?.() === false) return
    const held = new AbortController()
    let trail = [{ at: along(down), time: down.timeStamp }]

    const begin = (event: PointerEvent) => {
      const ahead = along(event) - along(down)
      const aside = Math.abs(across(event) - across(down))
      const next = gripAt(Math.hypot(ahead, aside))
      if (next === 'none') return
      const isContents = () => down.pointerType !== 'mouse' && scrollsOn(down.target as Element, element, drag.axis, ahead)
      if (grip === 'none' && (Math.abs(ahead) <= aside || isContents() || marksText(event.timeStamp))) return held.abort()
      grip = next
      if (grip !== 'dragged') return
      element.setPointerCapture(event.pointerId)
      trail = [{ at: along(event), time: event.timeStamp }]
      drag.start?.()
    }
    const move = (event: PointerEvent) => {
      if (event.pointerId !== down.pointerId) return
      if (grip !== 'dragged') return begin(event)
      const last = trail.at(-1)
      trail = [...trail.filter(({ time }) => event.timeStamp - time < speedWindow), { at: along(event), time: event.timeStamp }]
      drag.move(along(event) - (last?.at ?? along(event)))
    }
    const release = (event: PointerEvent) => {
      if (event.pointerId !== down.pointerId) return
      held.abort()
      const wasDragged = grip === 'dragged'
      grip = 'none'
      if (!wasDragged) return
      ignoreClick(element)
      drag.end(event.type === 'pointerup' ? speedOf(trail, event.timeStamp) : 0)
    }
    addEventListener('pointermove', move, { signal: held.signal })
    addEventListener('pointerup', release, { signal: held.signal })
    addEventListener('pointercancel', release, { signal: held.signal })
  }
  // Otherwise, the browser scrolls what is at its end already, and reports no further movement.
  const keepFinger = (event: TouchEvent) => {
    if (grip !== 'none' && event.cancelable) event.preventDefault()
  }
  element.addEventListener('pointerdown', press)
  element.addEventListener('touchmove', keepFinger, { passive: false })
  return () => {
    element.removeEventListener('pointerdown', press)
    element.removeEventListener('touchmove', keepFinger)
  }
}

function speedOf(trail: readonly { at: number; time: number }[], now: number) {
  const recent = trail.filter(({ time }) => now - time < speedWindow)
  const [first, last] = [recent[0], recent.at(-1)]
  return first && last && last.time > first.time ? ((last.at - first.at) / (last.time - first.time)) * 1000 : 0
}

/** The click at the end of a drag is ignored: the user did not tap what lies under the finger. */
function ignoreClick(element: HTMLElement) {
  const stop = (event: Event) => {
    event.stopPropagation()
    event.preventDefault()
  }
  element.addEventListener('click', stop, true)
  setTimeout(() => element.removeEventListener('click', stop, true))
}
