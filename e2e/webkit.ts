import { type ChildProcess, spawn } from 'node:child_process'
import { once } from 'node:events'
import { type AddressInfo, createServer } from 'node:net'
import { type APIRequestContext, test as base, expect } from '@playwright/test'
import { type AnyPage, Backend } from './app.ts'
import type { Point } from './finger.ts'

// Playwright cannot control the WebKit that comes with Linux, which is close to that of iPhones. It has a driver of its own.

interface Driver {
  call: <T>(method: 'GET' | 'POST' | 'DELETE', path: string, body?: object) => Promise<T>
}

/** One fresh browser, as large as a phone. */
export class WebKitPage implements AnyPage {
  readonly request: APIRequestContext
  private readonly home: string
  private readonly call: <T>(path: string, body: object) => Promise<T>
  private readonly store: [script: string, value: string][] = []
  constructor(driver: Driver, session: string, home: string, request: APIRequestContext) {
    this.call = (path, body) => driver.call('POST', `/session/${session}/${path}`, body)
    this.home = home
    this.request = request
  }
  evaluate = <T>(script: string, ...args: unknown[]) => this.call<T>('execute/sync', { script, args })

  /** Runs the script before the first page, which is early enough to fill the storage. */
  addInitScript = async (script: (value: string) => void, value: string) => this.store.push([`(${script})(arguments[0])`, value])
  async goto(address: string) {
    await this.call('url', { url: `${this.home}/icon.svg` })
    for (const [script, value] of this.store.splice(0)) await this.evaluate(script, value)
    await this.call('url', { url: this.home + address })
  }
  private async find(xpath: string) {
    let found: Record<string, string> = {}
    await expect(async () => {
      found = await this.call('element', { using: 'xpath', value: xpath })
    }, xpath).toPass()
    return `element/${Object.values(found)[0]}`
  }
  /** Taps the element once nothing covers it, and no page or sheet is still moving. */
  async tap(name: string) {
    const button = await this.find(`//button[@aria-label="${name}" or normalize-space()="${name}"]`)
    await expect.poll(() => this.evaluate(`return document.querySelectorAll('[data-phase]:not([data-phase=open])').length`)).toBe(0)
    await expect(() => this.call(`${button}/click`, {}), `a tap on ${name}`).toPass()
  }
  /** With the mouse, because this driver cannot simulate a finger. */
  async drag(from: Point, ...way: readonly Point[]) {
    const move = ([x, y]: Point, duration = 0) => ({ type: 'pointerMove', x: Math.round(x), y: Math.round(y), duration })
    const actions = [move(from), { type: 'pointerDown', button: 0 }, ...way.map((to) => move(to, 100)), { type: 'pointerUp', button: 0 }]
    await this.call('actions', { actions: [{ type: 'pointer', id: 'mouse', parameters: { pointerType: 'mouse' }, actions }] })
  }
  type = async (text: string) => this.call(`${await this.find('//textarea')}/value`, { text })
  private keys = (actions: { type: 'keyDown' | 'keyUp'; value: string }[]) =>
    this.call('actions', { actions: [{ type: 'key', id: 'keyboard', actions }] })
  /** Types where the focus is. */
  typeOn = (text: string) =>
    this.keys([...text].flatMap((value) => [{ type: 'keyDown', value } as const, { type: 'keyUp', value } as const]))
  /** Begins to compose a character by its code, which Linux offers everywhere. The letter "u" stands before the code. */
  async compose(code: string) {
    const [control, shift] = ['\uE009', '\uE008']
    await this.keys([control, shift, 'u'].map((value) => ({ type: 'keyDown', value })))
    await this.keys(['u', shift, control].map((value) => ({ type: 'keyUp', value })))
    await this.typeOn(code)
  }
  sees = (text: string) => expect.poll(() => this.evaluate('return document.body.innerText'), `the text ${text}`).toContain(text)
}

async function freePort() {
  const server = createServer().listen(0)
  await once(server, 'listening')
  const { port } = server.address() as AddressInfo
  server.close()
  return port
}

async function startDriver() {
  const port = await freePort()
  const started: ChildProcess[] = []
  const screen = spawn('Xvfb', ['-displayfd', '3', '-screen', '0', '393x852x24'], { stdio: ['ignore', 'ignore', 'ignore', 'pipe'] })
  started.push(screen)
  const [display] = await once(screen.stdio[3] as NodeJS.ReadableStream, 'data')
  const env = { ...process.env, DISPLAY: `:${String(display).trim()}`, GDK_BACKEND: 'x11', WEBKIT_DISABLE_SANDBOX_THIS_IS_DANGEROUS: '1' }
  started.push(spawn('WebKitWebDriver', [`--port=${port}`], { stdio: 'ignore', env }))
  const call: Driver['call'] = async (method, path, body) => {
    const reply = await fetch(`http://127.0.0.1:${port}${path}`, { method, body: body && JSON.stringify(body) })
    const { value } = await reply.json()
    if (!reply.ok) throw new Error(value.message || value.error)
    return value
  }
  await expect(() => call('GET', '/status')).toPass()
  const stop = () => {
    for (const child of started) child.kill()
  }
  return { call, stop }
}

export const test = base.extend<{ page: never; phone: WebKitPage; backend: Backend }, { driver: Driver }>({
  driver: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright wants it
    async ({}, use) => {
      const driver = await startDriver()
      await use(driver)
      driver.stop()
    },
    { scope: 'worker' },
  ],
  phone: async ({ driver, request, baseURL }, use) => {
    const browser = { args: ['--automation', '--full-screen'] }
    const capabilities = { alwaysMatch: { 'webkitgtk:browserOptions': browser } }
    const { sessionId } = await driver.call<{ sessionId: string }>('POST', '/session', { capabilities })
    await driver.call('POST', `/session/${sessionId}/window/rect`, { x: 0, y: 0, width: 393, height: 852 })
    await use(new WebKitPage(driver, sessionId, `${baseURL}`, request))
    await driver.call('DELETE', `/session/${sessionId}`)
  },
  backend: async ({ phone }, use) => use(new Backend(phone)),
})
