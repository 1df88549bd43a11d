/** Runs once the next frame is on screen. */
export function runAfterNextFrame(run: () => void) {
  if (typeof requestAnimationFrame === 'undefined' || document.hidden) setTimeout(run, 0)
  else requestAnimationFrame(() => setTimeout(run, 0))
}
