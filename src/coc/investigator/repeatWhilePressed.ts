import { useEffect, useEffectEvent, useRef } from 'react'

const firstWait = 100
const shortestWait = 34
const wait = (ms: number) => new Promise((done) => setTimeout(done, ms))

/** Runs the step ever faster until the finger lifts, or until the step answers false. */
export async function repeatWhilePressed(isPressed: () => boolean, step: () => unknown) {
  for (let pause = firstWait; ; pause = Math.max(shortestWait, pause - 2)) {
    await wait(pause)
    if (!isPressed() || step() === false) return
  }
}

/** Repeats a button's action while it is held. Single taps are handled by the button itself. */
export function useRepeatWhilePressed(step: () => unknown) {
  const button = useRef<HTMLElement>(null)
  const runStep = useEffectEvent(step)
  useEffect(() => {
    const element = button.current
    if (!element) return
    let press = new AbortController()
    let hasRepeated = false
    const release = () => press.abort()
    const hold = () => {
      release()
      press = new AbortController()
      hasRepeated = false
      const { signal } = press
      const repeat = () => {
        hasRepeated = true
        return runStep()
      }
      void repeatWhilePressed(() => !signal.aborted, repeat)
      for (const end of ['pointerup', 'pointercancel', 'blur'] as const) addEventListener(end, release, { signal })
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
