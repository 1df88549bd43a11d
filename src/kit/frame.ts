/** Runs once the next frame is on screen. */
export function runAfterNextFrame(run: () => void) {
  if (typeof requestAnimationFrame === 'undefined' || document.hidden) setTimeout(run, 0)
  else requestAnimationFrame(() => setTimeout(run, 0))
}

const restAfter = 800
let movedAt = Number.NEGATIVE_INFINITY
if (typeof document !== 'undefined')
  for (const type of ['pointerdown', 'touchmove', 'scroll'])
    document.addEventListener(type, () => (movedAt = performance.now()), { capture: true, passive: true })

/** Once nothing moves under the user's finger: code that arrives meanwhile would make it stutter. */
export async function untilUserRests() {
  for (let left = 1; left > 0; ) {
    left = movedAt + restAfter - performance.now()
    if (left > 0) await new Promise((done) => setTimeout(done, left))
  }
}
