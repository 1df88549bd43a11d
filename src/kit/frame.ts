/** Runs once the next frame is on screen. */
export function runAfterNextFrame(run: () => void) {
  if (typeof requestAnimationFrame === 'undefined' || document.hidden) setTimeout(run, 0)
  else requestAnimationFrame(() => setTimeout(run, 0))
}

const restAfter = 800

/** Resolves once the user has not touched the screen for a moment: code that loads during a movement would make it stutter. */
export function untilUserRests() {
  return new Promise<void>((done) => {
    const listening = new AbortController()
    const rest = () => {
      listening.abort()
      done()
    }
    let timer = setTimeout(rest, restAfter)
    const onTouch = ({ type }: Event) => {
      clearTimeout(timer)
      if (type !== 'touchstart') timer = setTimeout(rest, restAfter)
    }
    const options = { signal: listening.signal, capture: true, passive: true }
    for (const type of ['touchstart', 'touchend', 'touchcancel']) document.addEventListener(type, onTouch, options)
  })
}

/** Resolves once the user can see the app, for what nobody needs before. */
export async function untilVisible() {
  while (typeof document !== 'undefined' && document.hidden)
    await new Promise((done) => document.addEventListener('visibilitychange', done, { once: true }))
}
