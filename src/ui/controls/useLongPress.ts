import { type MouseEvent, type PointerEvent, useRef } from 'react'
import { slip } from '../../kit/finger'

const holdTime = 450

/** Spread over an element: a finger that rests on it runs the action, as does the right mouse button. */
export function useLongPress<E extends HTMLElement>(run: (element: E) => void) {
  const hasRun = useRef(false)
  const press = (down: PointerEvent<E>) => {
    hasRun.current = false
    if (down.pointerType === 'mouse' || !down.isPrimary) return
    const element = down.currentTarget
    const held = new AbortController()
    const { signal } = held
    const timer = setTimeout(() => {
      held.abort()
      hasRun.current = true
      run(element)
    }, holdTime)
    signal.addEventListener('abort', () => clearTimeout(timer))
    addEventListener(
      'pointermove',
      ({ clientX, clientY }) => Math.hypot(clientX - down.clientX, clientY - down.clientY) > slip && held.abort(),
      { signal },
    )
    for (const type of ['pointerup', 'pointercancel', 'scroll'] as const)
      addEventListener(type, () => held.abort(), { signal, capture: true })
  }
  // Some phones report the same press as a `contextmenu` event as well.
  const open = (event: MouseEvent<E>) => {
    event.preventDefault()
    if (!hasRun.current) run(event.currentTarget)
    hasRun.current = true
  }
  return { onPointerDown: press, onContextMenu: open }
}
