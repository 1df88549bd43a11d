import type { Page } from '@playwright/test'
import { findBrowser } from '../tools/findBrowser.ts'
import { expect, test } from './app.ts'
import { type Bridged, fakeShell } from './shell.ts'

// Chromium's own swipe back would hide whether the app has one.
test.use({ launchOptions: { executablePath: findBrowser(), args: ['--overscroll-history-navigation=0'] } })

/** Some open only after the app's whole start and several requests. */
const top = (page: Page, route: string) =>
  expect(page.locator(`[data-route="${route}"][data-phase="open"]:not([inert])`)).toBeVisible({ timeout: 20_000 })
const pressBack = (page: Page) => page.evaluate(() => (window as unknown as Bridged).tell('backButton'))

test('a link that opens the app leads to what was shared, and the back button leads home and out', async ({ page, backend, baseURL }) => {
  await backend.signIn()
  const shared = await page.request.post('/v1/share', { headers: { TOKEN: backend.token }, data: { roleId: 'iris-vell', type: 'NORMAL' } })
  const { data: id } = await shared.json()
  await page.addInitScript(fakeShell, { platform: 'android', link: `${baseURL}/app/shareWeb?uuid=${id}` } as const)
  await page.goto('/')
  // The start screen goes as soon as the app has drawn its own.
  await expect.poll(() => page.evaluate(() => (window as unknown as Bridged).isUncovered)).toBe(true)
  await top(page, '/character-chat')
  await pressBack(page)
  await top(page, '/main')
  // The day's gift may have opened over it, and closes first.
  const hasLeft = async () => {
    await pressBack(page)
    return page.evaluate(() => (window as unknown as Bridged).hasLeft)
  }
  await expect.poll(hasLeft).toBe(true)
})

test('an update moves the session into the secure store, and a slow one holds up no screen', async ({ page, backend }) => {
  await backend.signIn()
  await page.addInitScript(fakeShell, { platform: 'android', patience: 2000 } as const)
  const store = () => page.evaluate(() => localStorage.getItem('store'))
  await page.goto('/')
  await expect.poll(store).not.toContain(backend.token)
  const tokens: (string | undefined)[] = []
  page.on('request', (request) => /v1\/(?!health)/.test(request.url()) && tokens.push(request.headers().token))
  await page.reload()
  await top(page, '/main')
  expect(tokens).toEqual([])
  await expect(page.locator('article h2').first()).toBeVisible()
  expect(new Set(tokens)).toEqual(new Set([backend.token]))
})

test('on an iPhone a swipe from the left edge goes back, and a scroll from there does not', async ({ page, backend }) => {
  await backend.signIn()
  await page.addInitScript(fakeShell, { platform: 'ios' } as const)
  await page.goto('/#/about-us')
  await top(page, '/about-us')
  const devtools = await page.context().newCDPSession(page)
  const swipe = async (right: number, up: number) => {
    const at = (part: number) => [{ x: 10 + right * part, y: 600 - up * part }]
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) })
    for (let part = 0.1; part <= 1; part += 0.1)
      await devtools.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(part) })
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  }
  await swipe(4, 200)
  await page.touchscreen.tap(250, 600)
  await top(page, '/about-us')
  await swipe(200, 4)
  await top(page, '/main')
})
