import type { Page } from '@playwright/test'
import { address, median, openPhone, ratio, report } from './browser.ts'

type Kind = 'boxes' | 'pictures' | 'covered'
const rounds = 5
const cellHeight = 168
const columns = 3

const benchPage = (kind: Kind, count: number) => `${address}/#/image-bench?kind=${kind}&count=${count}`

/** Scrolls to the end of the grid at an even speed and counts the frames that came late. */
async function scrollThrough(page: Page, pixelsAFrame: number) {
  return page.evaluate(async (step) => {
    const list = document.querySelector('[data-bench-grid]') as HTMLElement
    const nextFrame = () => new Promise<number>(requestAnimationFrame)
    let last = await nextFrame()
    let late = 0
    while (list.scrollTop + list.clientHeight < list.scrollHeight - 1) {
      list.scrollTop += step
      const now = await nextFrame()
      if (now - last > 17) late++
      last = now
    }
    return late
  }, pixelsAFrame)
}

export async function lateFrames(url: string) {
  const page = await openPhone()
  await page.goto(url)
  await page.locator('[data-bench-grid]').waitFor()
  await page.waitForTimeout(1000)
  const late = await scrollThrough(page, 60)
  await page.context().close()
  return late
}

/** Megabytes of the page's scripts, and of everything that the browser holds for it. */
async function memoryOf(page: Page) {
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('HeapProfiler.collectGarbage')
  const { usedSize } = await devtools.send('Runtime.getHeapUsage')
  const { nodes } = await devtools.send('Memory.getDOMCounters')
  return { heap: usedSize / 1e6, nodes }
}

export async function memoryAfterScrolling(url: string) {
  const page = await openPhone()
  await page.goto(url)
  const grid = page.locator('[data-bench-grid]')
  await grid.waitFor()
  const readings = []
  for (const share of [0.25, 0.5, 0.75, 1]) {
    const end = ((share * 2000) / columns) * cellHeight
    await page.evaluate(async (target) => {
      const list = document.querySelector('[data-bench-grid]') as HTMLElement
      const furthest = Math.min(target, list.scrollHeight - list.clientHeight - 1)
      while (list.scrollTop < furthest) {
        list.scrollTop += 400
        await new Promise((done) => setTimeout(done, 60))
      }
    }, end)
    await page.waitForTimeout(1000)
    readings.push(await memoryOf(page))
  }
  await page.context().close()
  return readings
}

export async function benchImages() {
  const late: Record<Kind, number[]> = { boxes: [], pictures: [], covered: [] }
  for (let round = 0; round < rounds; round++) {
    for (const kind of ['boxes', 'pictures', 'covered'] as const) late[kind].push(await lateFrames(benchPage(kind, 500)))
  }
  const boxes = median(late.boxes)
  report('grid of 500 pictures / of coloured boxes, frames over 17 ms', ratio(median(late.pictures), boxes), 'at most 1.2')
  report('the same with a cover on every picture', ratio(median(late.covered), boxes), 'at most 1.5')
  const readings = await memoryAfterScrolling(benchPage('pictures', 2000))
  const heaps = readings.map(({ heap }) => heap.toFixed(1)).join(', ')
  report('memory after 500, 1000, 1500 and 2000 pictures, MB', heaps, 'flat')
}
