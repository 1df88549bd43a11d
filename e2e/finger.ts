import type { CDPSession, Locator, Page } from '@playwright/test'

export type Point = readonly [x: number, y: number]

/** A finger that is real to the browser, so that it scrolls, flings and snaps. */
class Finger {
  private readonly devtools: CDPSession
  constructor(devtools: CDPSession) {
    this.devtools = devtools
  }
  private touch(type: 'touchStart' | 'touchMove' | 'touchEnd', point?: Point) {
    const touchPoints = point ? [{ x: point[0], y: point[1] }] : []
    return this.devtools.send('Input.dispatchTouchEvent', { type, touchPoints })
  }
  async press(...way: readonly [Point, ...Point[]]) {
    const steps = 10
    let [from] = way
    await this.touch('touchStart', from)
    for (const to of way.slice(1)) {
      for (let step = 1; step <= steps; step++)
        await this.touch('touchMove', [from[0] + ((to[0] - from[0]) * step) / steps, from[1] + ((to[1] - from[1]) * step) / steps])
      from = to
    }
  }
  /** As fast as people turn pages, so that the browser draws on the way. */
  async swipe(from: Point, to: Point) {
    const steps = 20
    await this.touch('touchStart', from)
    for (let step = 1; step <= steps; step++) {
      await this.touch('touchMove', [from[0] + ((to[0] - from[0]) * step) / steps, from[1] + ((to[1] - from[1]) * step) / steps])
      await new Promise((done) => setTimeout(done, 16))
    }
    await this.lift()
  }
  lift = () => this.touch('touchEnd')
  async drag(...way: readonly [Point, ...Point[]]) {
    await this.press(...way)
    await this.lift()
  }
}
export const fingerOn = async (page: Page) => new Finger(await page.context().newCDPSession(page))

/**
 * Touch events as iPhones send them: every movement is reported, however small, and there is no click if one of them was
 * cancelled. The points are relative to where the finger touches.
 */
export const touchLikeIPhone = (view: Locator, ...way: readonly Point[]) =>
  view.evaluate((element, way) => {
    const { left, top, width, height } = element.getBoundingClientRect()
    const [x, y] = [left + width / 2, top + height / 2]
    const target = document.elementFromPoint(x, y) ?? element
    const send = (type: string, [dx, dy]: Point) => {
      const at = { clientX: x + dx, clientY: y + dy }
      const touch = new Touch({ identifier: 1, target, ...at })
      const pointer = { touchstart: 'pointerdown', touchmove: 'pointermove', touchend: 'pointerup' }[type] ?? type
      target.dispatchEvent(new PointerEvent(pointer, { bubbles: true, isPrimary: true, pointerType: 'touch', ...at }))
      const touches = type === 'touchend' ? [] : [touch]
      return target.dispatchEvent(new TouchEvent(type, { bubbles: true, cancelable: true, touches, changedTouches: [touch] }))
    }
    const last = way.at(-1) ?? [0, 0]
    const moves = [send('touchstart', [0, 0]), ...way.map((point) => send('touchmove', point)), send('touchend', last)]
    const isTap = moves.every((goesOn) => goesOn) && Math.hypot(...last) < 10
    if (isTap) target.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, detail: 1, clientX: x, clientY: y }))
  }, way)
