import { useEffect, useEffectEvent, useRef } from 'react'

const firstWait = 100
const shortestWait = 34
/** A finger that wants to scroll sets out before. Later, it has only slipped. */
const latestScroll = 500
/** Further away than this many pixels, a finger that lifts has not tapped. */
const slop = 15
const wait = (ms: number) => new Promise((done) => setTimeout(done, ms))

/** Runs the step ever faster until the finger lifts, or until the step answers false. */
export async function repeatWhilePressed(isPressed: () => boolean, step: () => unknown) {
  for (let pause = firstWait; ; pause = Math.max(shortestWait, pause - 2)) {
    await wait(pause)
    if (!isPressed() || step() === false) return
  }
}

/**
 * Repeats a button's action while it is held. Single taps are handled by the button itself. `remember` returns what puts back
 * the present state, for when the finger turns out to scroll.
 */
export function useRepeatWhilePressed(step: () => unknown, remember: () => () => void) {
  const button = useRef<HTMLElement>(null)
  const runStep = useEffectEvent(step)
  const rememberState = useEffectEvent(remember)
  useEffect(() => {
    const element = button.current
    if (!element) return
    let press = new AbortController()
    let hasRepeated = false
    const release = () => press.abort()
    const hold = ({ timeStamp, clientY }: PointerEvent) => {
      release()
      hasRepeated = false
      // A tap is told why, a finger that scrolls is not.
      if (element.ariaDisabled === 'true') return
      press = new AbortController()
      const { signal } = press
      const repeat = () => {
        hasRepeated = true
        return runStep()
      }
      const putBack = rememberState()
      let movedAt = Number.POSITIVE_INFINITY
      const move = (event: PointerEvent) => {
        movedAt = event.timeStamp
      }
      // A slow phone tells late that the finger scrolls, or not at all.
      const end = (event: PointerEvent) => {
        release()
        const isScroll = event.type === 'pointercancel' || Math.abs(event.clientY - clientY) > slop
        if (hasRepeated && isScroll && movedAt - timeStamp < latestScroll) putBack()
      }
      void repeatWhilePressed(() => !signal.aborted, repeat)
      addEventListener('pointermove', move, { signal })
      for (const type of ['pointerup', 'pointercancel'] as const) addEventListener(type, end, { signal })
      addEventListener('blur', release, { signal })
    }
    // Otherwise, lifting the finger would count as another tap.
    const dropClick = (click: Event) => {
      if (hasRepeated) click.stopPropagation()
      hasRepeated = false
    }
    const keepMenuAway = (event: Event) => event.preventDefault()
    element.addEventListener('pointerdown', hold)
    element.addEventListener('click', dropClick)
    element.addEventListener('contextmenu', keepMenuAway)
    return () => {
      release()
      element.removeEventListener('pointerdown', hold)
      element.removeEventListener('click', dropClick)
      element.removeEventListener('contextmenu', keepMenuAway)
    }
  }, [])
  return button
}
