// The phone's clock may be set to another time at any moment. `performance.now()` never jumps, but it stands still while the
// phone sleeps. The phone sleeps only while the page is hidden, so what the clock gained on it meanwhile was sleep.

const ahead = () => Date.now() - performance.now()
let lastAhead = ahead()
let maySleep = typeof document === 'undefined' || document.hidden
let slept = 0

function addSleep() {
  const now = ahead()
  if (maySleep) slept += Math.max(0, now - lastAhead)
  lastAhead = now
}
if (typeof document !== 'undefined')
  document.addEventListener('visibilitychange', () => {
    addSleep()
    maySleep = document.hidden
  })

/** Milliseconds for time limits and waits: they only go forward, and also count while the phone sleeps. */
export function steadyTime(): number {
  addSleep()
  return performance.now() + slept
}
