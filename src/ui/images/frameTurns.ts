const arrived: (() => void)[] = []

/** One picture enters the page a frame, the latest first, so that a row of them holds up no frame. */
export function takeTurn(enter: () => void) {
  if (!arrived.length) requestAnimationFrame(enterNext)
  arrived.push(enter)
}
function enterNext() {
  arrived.pop()?.()
  if (arrived.length) requestAnimationFrame(enterNext)
}
