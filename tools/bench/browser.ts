import { type ChildProcess, spawn } from 'node:child_process'
import { type Browser, chromium, type Page } from '@playwright/test'
import { findBrowser } from '../findBrowser.ts'

export const port = Number(process.env.PORT ?? 8795)
export const address = `http://localhost:${port}`
const slowdown = 4

let server: ChildProcess
export let browser: Browser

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

/** A phone's screen on a processor slowed four times, with nothing in its caches. */
export async function openPhone({ signedIn = true } = {}): Promise<Page> {
  const context = await browser.newContext({ viewport: { width: 393, height: 852 }, isMobile: true, hasTouch: true, locale: 'en-US' })
  const page = await context.newPage()
  if (signedIn) {
    const account = `bench${Math.random().toString(36).slice(2)}`
    const user = JSON.stringify({ id: `u${account}`, nickname: 'Mira', gender: 'FEMALE' })
    const store = JSON.stringify({ _token_key: `token-${account}`, user_info_key: user, local_key: 'en_US' })
    await page.addInitScript((value) => localStorage.setItem('store', value), store)
  }
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  return page
}

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] as number

export function report(what: string, measured: string, aim: string) {
  console.log(`${what.padEnd(64)} ${measured.padStart(24)}   aim: ${aim}`)
}
export function ratio(value: number, base: number) {
  const both = `${value.toFixed(0)} / ${base.toFixed(0)}`
  return base ? `${both} = ${(value / base).toFixed(2)}` : both
}
