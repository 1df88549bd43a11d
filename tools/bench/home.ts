import type { CDPSession, Page } from '@playwright/test'
import { address, median, onPhone, ratio, report } from './measuring.ts'

const rounds = 5
const swipes = 15

const colouredPages = `<!doctype html><meta name="viewport" content="width=device-width">
<style>
  body { margin: 0 }
  main { display: flex; height: 100vh; overflow: auto hidden; scroll-snap-type: x mandatory }
  div { flex: none; width: 100%; scroll-snap-align: start; scroll-snap-stop: always }
  div:nth-child(3n) { background: #2b1a66 }
  div:nth-child(3n + 1) { background: #12405a }
  div:nth-child(3n + 2) { background: #5a2340 }
</style>
<main>${'<div></div>'.repeat(swipes + 2)}</main>`

/** Flicks to the next page again and again, as a finger does, and counts the frames that came late. */
async function lateFrames(page: Page, devtools: CDPSession) {
  await page.evaluate(() => {
    const count = { late: 0, all: 0 }
    Object.assign(window, { count })
    let last = performance.now()
    const next = (now: number) => {
      count.all++
      if (now - last > 17) count.late++
      last = now
      requestAnimationFrame(next)
    }
    requestAnimationFrame(next)
  })
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints })
  for (let swipe = 0; swipe < swipes; swipe++) {
    await touch('touchStart', { x: 330, y: 250 })
    for (let x = 310; x >= 70; x -= 20) {
      await touch('touchMove', { x, y: 250 })
      await page.waitForTimeout(14)
    }
    await touch('touchEnd')
    await page.waitForTimeout(450)
  }
  return page.evaluate(() => (window as unknown as { count: { late: number } }).count.late)
}

const flickThrough = (open: (page: Page) => Promise<unknown>) =>
  onPhone(async (page) => {
    await open(page)
    await page.waitForTimeout(3000)
    return lateFrames(page, await page.context().newCDPSession(page))
  })
const openFeed = async (page: Page) => {
  await page.goto(address)
  await page.locator('article h2').first().waitFor()
}

/** Milliseconds from the opening of the app until the first creation is there, until its picture is too, and until the start logo has uncovered them. */
async function timeToFirstCreation(page: Page) {
  const start = Date.now()
  await page.goto(address, { waitUntil: 'commit' })
  await page.locator('article h2').first().waitFor()
  const texts = Date.now() - start
  await page.waitForFunction(() => {
    const pictures = [...document.querySelectorAll<HTMLImageElement>('[data-route] img')]
    return pictures.some((image) => image.complete && image.clientHeight > innerHeight / 2)
  })
  const whole = Date.now() - start
  await page.waitForFunction(() => !document.querySelector('[data-start-logo]'))
  return { texts, whole, seen: Date.now() - start }
}

export async function benchHome() {
  const late = { feed: [] as number[], plain: [] as number[] }
  const opening = { texts: [] as number[], whole: [] as number[], seen: [] as number[] }
  for (let round = 0; round < rounds; round++) {
    late.plain.push(await flickThrough((page) => page.setContent(colouredPages)))
    late.feed.push(await flickThrough(openFeed))
    const { texts, whole, seen } = await onPhone(timeToFirstCreation)
    opening.texts.push(texts)
    opening.whole.push(whole)
    opening.seen.push(seen)
  }
  // The rounds are added up, because there are so few late frames in each.
  const sum = (counts: number[]) => counts.reduce((all, count) => all + count, 0)
  report(
    `${rounds * swipes} swipes through the feed / three coloured pages, late frames`,
    ratio(sum(late.feed), sum(late.plain)),
    'at most 1.2',
  )
  const { texts, whole, seen } = opening
  report('first creation after a cold start / with its picture / uncovered, ms', [texts, whole, seen].map(median).join(' / '), '')
}
