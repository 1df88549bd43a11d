/**
 * True for Chromium before 131: when something is rendered in a track while it moves, the track jumps back to where it last
 * stood still.
 */
export const losesPlace = Number(/Chrome\/(\d+)/.exec(navigator.userAgent)?.[1]) < 131

/** Calls `run` when a finger begins to move the track sideways, before the track moves. */
export function followSwipeStart(track: HTMLElement, run: () => void) {
  let from: { x: number; y: number } | undefined
  const start = ({ touches }: TouchEvent) => {
    const finger = touches[0]
    from = finger && touches.length === 1 ? { x: finger.clientX, y: finger.clientY } : undefined
  }
  const move = ({ touches }: TouchEvent) => {
    const finger = touches[0]
    if (from && finger && Math.abs(finger.clientX - from.x) > Math.abs(finger.clientY - from.y)) run()
    from = undefined
  }
  const listening = new AbortController()
  const { signal } = listening
  track.addEventListener('touchstart', start, { signal, passive: true })
  // Not passive, so the browser waits for this listener before it scrolls.
  track.addEventListener('touchmove', move, { signal, passive: false })
  return () => listening.abort()
}
