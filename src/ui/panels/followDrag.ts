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

const slop = 8
const speedWindow = 100

/** A finger or mouse that drags along one axis; the other axis stays with the browser through `touch-action`. Returns a function that ends this. */
export function followDrag(element: HTMLElement, drag: Drag) {
  const along = (event: PointerEvent) => (drag.axis === 'x' ? event.clientX : event.clientY)
  const across = (event: PointerEvent) => (drag.axis === 'x' ? event.clientY : event.clientX)

  const press = (down: PointerEvent) => {
    if (!down.isPrimary || down.button || drag.canStart?.() === false) return
    const held = new AbortController()
    let isDragging = false
    let trail = [{ at: along(down), time: down.timeStamp }]

    const begin = (event: PointerEvent) => {
      const ahead = Math.abs(along(event) - along(down))
      const aside = Math.abs(across(event) - across(down))
      if (Math.max(ahead, aside) < slop) return
      if (ahead <= aside) return held.abort()
      isDragging = true
      element.setPointerCapture(event.pointerId)
      trail = [{ at: along(event), time: event.timeStamp }]
      drag.start?.()
    }
    const move = (event: PointerEvent) => {
      if (event.pointerId !== down.pointerId) return
      if (!isDragging) return begin(event)
      const last = trail.at(-1)
      trail = [...trail.filter(({ time }) => event.timeStamp - time < speedWindow), { at: along(event), time: event.timeStamp }]
      drag.move(along(event) - (last?.at ?? along(event)))
    }
    const release = (event: PointerEvent) => {
      if (event.pointerId !== down.pointerId) return
      held.abort()
      if (!isDragging) return
      ignoreClick(element)
      drag.end(event.type === 'pointerup' ? speedOf(trail, event.timeStamp) : 0)
    }
    addEventListener('pointermove', move, { signal: held.signal })
    addEventListener('pointerup', release, { signal: held.signal })
    addEventListener('pointercancel', release, { signal: held.signal })
  }
  element.addEventListener('pointerdown', press)
  return () => element.removeEventListener('pointerdown', press)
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
