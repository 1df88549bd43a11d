import type { CDPSession, Locator, Page } from '@playwright/test'
import type { Typist } from './softKeyboard.ts'

export type Point = readonly [x: number, y: number]

const wait = (ms: number) => new Promise((done) => setTimeout(done, ms))
const between = ([x, y]: Point, [toX, toY]: Point, share: number): Point => [x + (toX - x) * share, y + (toY - y) * share]

/** Resolves once the keyboard, and all pages and sheets, have come to rest. Nobody touches what is still on its way. */
export const screenAtRest = (page: Page, timeout?: number) =>
  page.waitForFunction(
    () => !(window as unknown as Typist).keyboardMoves && !document.querySelector('[data-phase]:not([data-phase=open])'),
    undefined,
    { timeout },
  )

/** A finger that is real to the browser, so that it scrolls, flings and snaps. It keeps its pace when the phone is slow. */
class Finger {
  private readonly page: Page
  private readonly devtools: CDPSession
  constructor(page: Page, devtools: CDPSession) {
    this.page = page
    this.devtools = devtools
  }
  /** `time` is when the finger was there, if the browser may hear of it later. */
  private touch(type: 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel', point?: Point, time?: number) {
    const touchPoints = point ? [{ x: point[0], y: point[1] }] : []
    return this.devtools.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp: time && time / 1000 })
  }
  async press(...way: readonly [Point, ...Point[]]) {
    await screenAtRest(this.page)
    const steps = 10
    let [from] = way
    await this.touch('touchStart', from)
    for (const to of way.slice(1)) {
      for (let step = 1; step <= steps; step++) await this.touch('touchMove', between(from, to, step / steps))
      from = to
    }
  }
  /** As fast as people turn pages, or in so many milliseconds. The browser draws on the way. */
  async swipe(from: Point, to: Point, duration = 320) {
    await screenAtRest(this.page)
    const steps = Math.round(duration / 16)
    const frame = duration / steps
    const start = Date.now()
    const touches = Array.from({ length: steps + 1 }, async (_, step) => {
      const time = step * frame
      await wait(time)
      await this.touch(step ? 'touchMove' : 'touchStart', between(from, to, step / steps), start + time)
      if (step === steps) await this.touch('touchEnd', undefined, start + time)
    })
    await Promise.all(touches)
  }
  lift = () => this.touch('touchEnd')
  /** The browser takes the finger over. */
  cancel = () => this.touch('touchCancel')
  /** As long as people do. */
  async tap(point: Point) {
    await Promise.all([this.touch('touchStart', point), wait(100).then(this.lift)])
  }
  async drag(...way: readonly [Point, ...Point[]]) {
    await this.press(...way)
    await this.lift()
  }
}

const fingers = new WeakMap<Page, Finger>()
export async function fingerOn(page: Page) {
  const finger = fingers.get(page) ?? new Finger(page, await page.context().newCDPSession(page))
  fingers.set(page, finger)
  return finger
}

/** Makes it an error of the page when a finger taps one button and presses another, since the page has moved. */
export function tellMisses() {
  const buttonAt = ({ target }: Event) => (target instanceof Element ? target.closest('button, a, [role="button"]') : null)
  const nameOf = (button: Element | null) => button?.getAttribute('aria-label') ?? button?.textContent
  let aim: Element | null = null
  let since = 0
  const remember = (event: PointerEvent) => {
    aim = buttonAt(event)
    since = event.timeStamp
  }
  const compare = (event: MouseEvent) => {
    const hit = buttonAt(event)
    const isTap = event.isTrusted && (event as PointerEvent).pointerType === 'touch' && event.timeStamp - since < 400
    if (isTap && aim && hit && hit !== aim) throw new Error(`A tap on "${nameOf(aim)}" has reached "${nameOf(hit)}"`)
  }
  addEventListener('pointerdown', remember, true)
  addEventListener('click', compare, true)
}

/** Resolves once the element, and what it stands in, has come to rest. */
const atRest = (target: Locator, timeout?: number) =>
  target.evaluate(
    async (element) => {
      const moves = ({ playState, effect }: Animation) =>
        playState === 'running' &&
        effect instanceof KeyframeEffect &&
        !!effect.target?.contains(element) &&
        effect.getComputedTiming().endTime !== Infinity
      const moving = document.getAnimations().filter(moves)
      await Promise.allSettled(moving.map(({ finished }) => finished))
    },
    undefined,
    { timeout },
  )

/**
 * Where to touch the element. If the page moves before the finger is there, the touch does nothing and `isHit` stays false:
 * people then aim again. What moves once the finger has come down is missed.
 */
function lookAt(element: Element, position?: { x: number; y: number }) {
  const { x, y, left, right, top, bottom } = element.getBoundingClientRect()
  // What is higher than the window is touched in the middle of the part that is in it.
  const middle = (start: number, end: number, room: number) => (Math.max(0, start) + Math.min(end, room)) / 2
  const point: Point = position ? [x + position.x, y + position.y] : [middle(left, right, innerWidth), middle(top, bottom, innerHeight)]
  const seen = document.elementFromPoint(...point)
  const look = { point, isHit: false }
  const compare = ({ target }: Event) => {
    const now = element.getBoundingClientRect()
    look.isHit = target === seen && now.x === x && now.y === y
  }
  const drop = (touch: Event) => look.isHit || touch.preventDefault()
  addEventListener('pointerdown', compare, { capture: true, once: true })
  addEventListener('touchstart', drop, { capture: true, once: true, passive: false })
  return look
}

let areReplaced = false
/** Playwright's own taps take no time, and so hit what moves away under a finger. This replaces them in all flows. */
export function tapAsPeopleDo(page: Page) {
  page.touchscreen.tap = async (x, y) => {
    await screenAtRest(page)
    await (await fingerOn(page)).tap([x, y])
  }
  if (areReplaced) return
  areReplaced = true
  const locator: Pick<Locator, 'tap' | 'click'> = Object.getPrototypeOf(page.locator('body'))
  const { click } = locator
  locator.tap = async function (this: Locator, options) {
    const finger = await fingerOn(this.page())
    for (let isHit = false; !isHit; ) {
      await screenAtRest(this.page(), options?.timeout)
      await atRest(this, options?.timeout)
      // If something lies over it for a moment, Playwright scrolls it to each edge, which turns pages. People wait first.
      await this.scrollIntoViewIfNeeded(options)
      const isFree = click.call(this, { ...options, trial: true, scroll: 'none', timeout: 1000 })
      await isFree.catch(() => click.call(this, { ...options, trial: true }))
      const look = await this.evaluateHandle(lookAt, options?.position, options)
      await finger.tap(await look.evaluate(({ point }) => point))
      // The tap may have led to another document.
      isHit = await look.evaluate((look) => look.isHit).catch(() => true)
    }
  }
  locator.click = function (this: Locator, options) {
    return options?.button ? click.call(this, options) : this.tap(options)
  }
}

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
