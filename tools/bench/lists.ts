import type { Page } from '@playwright/test'
import { address, median, openPhone, ratio, report } from './browser.ts'

const rounds = 5
const frames = 400
const pixelsAFrame = 120

async function open(page: Page, list: string, count: number) {
  await page.goto(`${address}/#/kit-bench?count=${count}`)
  await page.getByRole('button', { name: list }).waitFor()
  await page.waitForTimeout(500)
  await page.getByRole('button', { name: list }).click()
  const main = page.locator('main[data-opened-in]')
  await main.waitFor()
  return Number(await main.getAttribute('data-opened-in'))
}

async function openingTime(count: number) {
  const page = await openPhone()
  const time = await open(page, 'Messages', count)
  await page.context().close()
  return time
}

async function lateFrames(list: string) {
  const page = await openPhone()
  await open(page, list, 5000)
  await page.waitForTimeout(500)
  const late = await page.evaluate(
    async ([count, step]) => {
      const scroller = document.querySelector('main')?.lastElementChild as HTMLElement
      const nextFrame = () => new Promise<number>(requestAnimationFrame)
      let last = await nextFrame()
      let longOnes = 0
      for (let frame = 0; frame < count; frame++) {
        scroller.scrollTop += step
        const now = await nextFrame()
        if (now - last > 17) longOnes++
        last = now
      }
      return longOnes
    },
    [frames, pixelsAFrame] as const,
  )
  await page.context().close()
  return late
}

export async function benchLists() {
  const late = { messages: [] as number[], bare: [] as number[] }
  const opening = { long: [] as number[], short: [] as number[] }
  for (let round = 0; round < rounds; round++) {
    late.bare.push(await lateFrames('Bare list'))
    late.messages.push(await lateFrames('Messages'))
    opening.short.push(await openingTime(50))
    opening.long.push(await openingTime(5000))
  }
  const frameRatio = ratio(median(late.messages), median(late.bare))
  report(`scrolling 5,000 messages / bare text rows, of ${frames} frames over 17 ms`, frameRatio, 'at most 1.2')
  report('opening a list of 5,000 messages / of 50, ms', ratio(median(opening.long), median(opening.short)), 'at most 1.3')
}
