import type { Page } from '@playwright/test'
import { withPolicy } from '../tools/contentPolicy.ts'
import { findBrowser } from '../tools/findBrowser.ts'
import { expect, test } from './app.ts'
import { fingerOn } from './finger.ts'
import { type Bridged, fakeShell } from './shell.ts'

// Turns off Chromium's own swipe gesture, which would hide whether the app has one.
test.use({ launchOptions: { executablePath: findBrowser(), args: ['--overscroll-history-navigation=0'] } })

// Pictures may still be on their way.
test.afterEach(({ page }) => page.unrouteAll({ behavior: 'ignoreErrors' }))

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
  // The dialog with the daily gift may have opened over it, and is closed first.
  const hasLeft = async () => {
    await pressBack(page)
    return page.evaluate(() => (window as unknown as Bridged).hasLeft)
  }
  await expect.poll(hasLeft).toBe(true)
})

test('an update moves the session into the secure store, and a slow one holds up no screen', async ({ page, backend }) => {
  await backend.signIn()
  await page.addInitScript(fakeShell, { platform: 'android', isStoreSlow: true } as const)
  const store = () => page.evaluate(() => localStorage.getItem('store'))
  const openStore = () => page.evaluate(() => (window as unknown as Bridged).openStore())
  await page.goto('/')
  await openStore()
  await expect.poll(store).not.toContain(backend.token)
  // The app ends, and with it all that it still asks for.
  await page.goto('/v1/health')
  const tokens: (string | undefined)[] = []
  page.on('request', (request) => /v1\/(?!health)/.test(request.url()) && tokens.push(request.headers().token))
  await page.goto('/')
  await top(page, '/main')
  expect(tokens).toEqual([])
  await openStore()
  await expect(page.locator('article h2').first()).toBeVisible()
  expect(new Set(tokens)).toEqual(new Set([backend.token]))
})

test('on an iPhone a swipe from the left edge goes back, and a scroll from there does not', async ({ page, backend }) => {
  await backend.signIn()
  await page.addInitScript(fakeShell, { platform: 'ios' } as const)
  await page.goto('/#/about-us')
  await top(page, '/about-us')
  const finger = await fingerOn(page)
  await finger.drag([10, 600], [14, 400])
  await page.touchscreen.tap(250, 600)
  await top(page, '/about-us')
  await finger.drag([10, 600], [210, 596])
  await top(page, '/main')
})

/** Serves the files that the phone has downloaded. It does not know their types. */
async function serveFiles(page: Page) {
  await page.route('**/_capacitor_file_/**', async (route) => {
    const name = new URL(route.request().url()).pathname.split('/').at(-1) as string
    const address = await page.evaluate((name) => (window as unknown as Bridged).downloaded[name], name)
    const picture = await page.request.get(`${address}`)
    await route.fulfill({ body: await picture.body(), contentType: 'text/html' })
  })
}
test('on an iPhone a photo is chosen without a plugin, and stays while it is cropped from the left edge', async ({ page, backend }) => {
  await backend.signIn()
  await page.addInitScript(fakeShell, { platform: 'ios' } as const)
  await serveFiles(page)
  await page.goto('/#/profile_edit_user_info')
  const picture = await page.request.get('/files/elliot-hale.webp')
  await page.getByRole('button', { name: 'Change picture' }).tap()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Album' }).tap()
  await (await chooser).setFiles({ name: 'me.webp', mimeType: 'image/webp', buffer: await picture.body() })
  const complete = page.locator('[data-phase="open"]').getByRole('button', { name: 'Complete' })
  await expect(complete).toBeVisible()
  await (await fingerOn(page)).drag([10, 400], [210, 396])
  const stored = page.waitForResponse('**/v1/upload')
  await complete.tap()
  await stored
})

test('the page that the phone gets shows pictures from its own files and plays what lies elsewhere', async ({ page, backend, baseURL }) => {
  await backend.signIn()
  await page.addInitScript(fakeShell, { platform: 'ios' } as const)
  await serveFiles(page)
  await page.route(`${baseURL}/`, async (route) => {
    const response = await route.fetch()
    const html = (await response.text()).replace(/<meta http-equiv="Content-Security-Policy".+\n/, '')
    await route.fulfill({ response, body: withPolicy(html, 'phone', { VITE_BACK_END: `${baseURL}` }) })
  })
  await page.goto('/#/creation-character-v2')
  await page.getByRole('button', { name: /^Choose voice/ }).tap()
  const sample = page.getByRole('button', { name: 'Silver' })
  await sample.tap()
  await expect(sample).toHaveAttribute('aria-pressed', 'true')

  await page.goto('/?again#/character-list')
  const drawn = () =>
    page.evaluate(() => [...document.images].filter(({ src, naturalWidth }) => /^data:|_file_/.test(src) && naturalWidth).length)
  await expect.poll(drawn).toBeGreaterThan(2)
})
