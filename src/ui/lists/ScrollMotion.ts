const restAfter = 150

/** Knows whether a view is being scrolled, by a finger or by its own momentum. Older phones have no `scrollend` event. */
export class ScrollMotion {
  private timer?: ReturnType<typeof setTimeout>
  private scrolledAt = 0
  private isTouched = false

  constructor(private readonly onRest: () => void) {}

  get isMoving() {
    return this.timer !== undefined
  }
  /** Follows the scroller's touches until the signal aborts. */
  follow(scroller: HTMLElement, signal: AbortSignal) {
    const listen = (type: string, run: () => void) => scroller.addEventListener(type, run, { passive: true, signal })
    const setTouched = (isTouched: boolean) => () => {
      this.isTouched = isTouched
    }
    listen('touchstart', setTouched(true))
    listen('touchend', setTouched(false))
    listen('touchcancel', setTouched(false))
    signal.addEventListener('abort', () => {
      clearTimeout(this.timer)
      this.timer = undefined
    })
  }
  /** Called for every scroll event. */
  scrolled() {
    this.scrolledAt = performance.now()
    this.timer ??= setTimeout(this.check, restAfter)
  }
  private readonly check = () => {
    const left = this.isTouched ? restAfter : this.scrolledAt + restAfter - performance.now()
    this.timer = left > 0 ? setTimeout(this.check, left) : undefined
    if (!this.timer) this.onRest()
  }
}
