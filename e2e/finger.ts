import type { CDPSession, Page } from '@playwright/test'

export type Point = readonly [x: number, y: number]

/** A finger that the browser takes for a real one, so that it scrolls, flings and snaps. */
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
  lift = () => this.touch('touchEnd')
  async drag(...way: readonly [Point, ...Point[]]) {
    await this.press(...way)
    await this.lift()
  }
}
export const fingerOn = async (page: Page) => new Finger(await page.context().newCDPSession(page))
