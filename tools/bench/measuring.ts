import { type ChildProcess, spawn } from 'node:child_process'
import { type Browser, chromium, type ElementHandle, type Page } from '@playwright/test'
import { findBrowser } from '../findBrowser.ts'

const port = Number(process.env.PORT ?? 8795)
export const address = `http://localhost:${port}`
const slowdown = 4

let server: ChildProcess
let browser: Browser

export async function startBench() {
  server = spawn(process.execPath, ['backend/main.ts'], { env: { ...process.env, PORT: String(port) }, stdio: 'ignore' })
  for (let tries = 0; tries < 100; tries++) {
    if (await fetch(`${address}/v1/health`).catch(() => undefined)) break
    await new Promise((done) => setTimeout(done, 100))
  }
  browser = await chromium.launch({ executablePath: findBrowser() })
}
export async function stopBench() {
  await browser.close()
  server.kill()
}

/** Measures on a phone's screen and a processor slowed four times, with nothing in its caches. */
export async function onPhone<T>(measure: (page: Page) => Promise<T>): Promise<T> {
  const page = await openPhone()
  try {
    return await measure(page)
  } finally {
    await page.context().close()
  }
}
async function openPhone() {
  const context = await browser.newContext({ viewport: { width: 393, height: 852 }, isMobile: true, hasTouch: true, locale: 'en-US' })
  const page = await context.newPage()
  const account = `bench${Math.random().toString(36).slice(2)}`
  const user = JSON.stringify({ id: `u${account}`, nickname: 'Mira', gender: 'FEMALE' })
  const store = JSON.stringify({ _token_key: `token-${account}`, user_info_key: user, local_key: 'en_US' })
  await page.addInitScript((value) => localStorage.setItem('store', value), store)
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  return page
}

/** Opens a page for measuring and has it show a long list. Returns the milliseconds until that is drawn. */
export async function openList(page: Page, route: string, button: string) {
  await page.goto(`${address}/#/${route}`)
  const opener = page.getByRole('button', { name: button, exact: true })
  await opener.waitFor()
  await page.waitForTimeout(500)
  await opener.tap()
  const main = page.locator('main[data-opened-in]')
  await main.waitFor()
  await page.waitForTimeout(500)
  return Number(await main.getAttribute('data-opened-in'))
}
export const longList = (page: Page) =>
  page.evaluateHandle(() => {
    const isList = (element: Element) => element.scrollHeight > 10_000 && element.clientHeight < 1000
    return [...document.querySelectorAll('main[data-opened-in] *')].find(isList) as Element
  })

export const scrolledFrames = 400
/** Scrolls by this many pixels in each frame, over cells that were not shown before, and counts the late frames. */
export const lateFrames = (list: ElementHandle<Element>, pixelsAFrame: number) =>
  list.evaluate(
    async (scroller, [frames, pixels]) => {
      const nextFrame = () => new Promise<number>(requestAnimationFrame)
      let last = await nextFrame()
      let late = 0
      for (let frame = 0; frame < frames; frame++) {
        scroller.scrollTop += pixels
        const now = await nextFrame()
        if (now - last > 17) late++
        last = now
      }
      return late
    },
    [scrolledFrames, pixelsAFrame] as const,
  )

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] as number

export function report(what: string, measured: string, aim: string) {
  console.log(`${what.padEnd(64)} ${measured.padStart(24)}   aim: ${aim}`)
}
export function ratio(value: number, base: number) {
  const both = `${value.toFixed(0)} / ${base.toFixed(0)}`
  return base ? `${both} = ${(value / base).toFixed(2)}` : both
}
