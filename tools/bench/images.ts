import type { Page } from '@playwright/test'
import { address, lateFrames, median, onPhone, ratio, report, scrolledFrames } from './measuring.ts'

type Kind = 'boxes' | 'pictures' | 'covered'
const rounds = 3
const cellHeight = 168
const columns = 3

const benchPage = (kind: Kind, count: number) => `${address}/#/image-bench?kind=${kind}&count=${count}`

interface Scrolled {
  /** Frames that came late. */
  late: number
  /** The time in milliseconds that the page's thread works for each frame. It does not depend on what else the machine does. */
  work: number
}

/** Scrolls at the pace of a quick finger, 1800 pixels a second, past pictures that were never shown before. */
async function scrollGrid(page: Page, kind: Kind): Promise<Scrolled> {
  await page.goto(benchPage(kind, 500))
  const grid = await page.waitForSelector('[data-bench-grid]')
  await page.waitForTimeout(1000)
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
  const workSoFar = async () =>
    (await devtools.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0
  const before = await workSoFar()
  const late = await lateFrames(grid, 30)
  return { late, work: (((await workSoFar()) - before) * 1000) / scrolledFrames }
}

/** Megabytes that the page's scripts hold. */
async function heapOf(page: Page) {
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('HeapProfiler.collectGarbage')
  const { usedSize } = await devtools.send('Runtime.getHeapUsage')
  return usedSize / 1e6
}

async function memoryAfterScrolling(page: Page) {
  await page.goto(benchPage('pictures', 2000))
  const grid = await page.waitForSelector('[data-bench-grid]')
  const readings = []
  for (const share of [0.25, 0.5, 0.75, 1]) {
    const end = ((share * 2000) / columns) * cellHeight
    await grid.evaluate(async (list, target) => {
      const furthest = Math.min(target, list.scrollHeight - list.clientHeight - 1)
      while (list.scrollTop < furthest) {
        list.scrollTop += 400
        await new Promise((done) => setTimeout(done, 60))
      }
    }, end)
    await page.waitForTimeout(1000)
    readings.push(await heapOf(page))
  }
  return readings
}

export async function benchImages() {
  const scrolled: Record<Kind, Scrolled[]> = { boxes: [], pictures: [], covered: [] }
  for (let round = 0; round < rounds; round++) {
    for (const kind of ['boxes', 'pictures', 'covered'] as const) scrolled[kind].push(await onPhone((page) => scrollGrid(page, kind)))
  }
  const middle = (kind: Kind, measure: keyof Scrolled) => median(scrolled[kind].map((run) => run[measure]))
  const compare = (kind: Kind) => ratio(middle(kind, 'late'), middle('boxes', 'late'))
  const work = (['boxes', 'pictures', 'covered'] as const).map((kind) => middle(kind, 'work').toFixed(1))
  report('grid of 500 pictures / of coloured boxes, frames over 17 ms', compare('pictures'), 'at most 1.2')
  report('the same with a cover on every picture', compare('covered'), 'at most 1.5')
  report('work for a frame: boxes, pictures, covered, ms', work.join(', '), 'under 16.7')
  const readings = await onPhone(memoryAfterScrolling)
  const heaps = readings.map((heap) => heap.toFixed(1)).join(', ')
  report('memory after 500, 1000, 1500 and 2000 pictures, MB', heaps, 'flat')
}
