/** When something is drawn in a track that moves, Chromium before 131 jumps back to where the track last came to rest. */
export const losesPlace = Number(/Chrome\/(\d+)/.exec(navigator.userAgent)?.[1]) < 131

/** Runs as a finger sets out to move the track sideways, before it does. Returns the end of the watching. */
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
  // The browser waits for this one.
  track.addEventListener('touchmove', move, { signal, passive: false })
  return () => listening.abort()
}
