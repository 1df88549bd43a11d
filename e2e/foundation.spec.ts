import { readFile } from 'node:fs/promises'
import { type AddressInfo, connect, createServer } from 'node:net'
import type { Page, WebSocket } from '@playwright/test'
import { en } from '../src/i18n/tables/en.ts'
import { type Backend, expect, test } from './app.ts'

const screen = (page: Page, route: string) => page.locator(`[data-route="${route}"]`)
const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap()

/** Opens the page for developers on which rare events can be caused. */
async function openTrials(page: Page, backend: Backend) {
  await backend.signIn()
  await page.goto('/#/trials')
  await expect(screen(page, '/trials')).toHaveAttribute('data-phase', 'open')
}
const keepInStore = (page: Page, store: string) => page.addInitScript((value) => localStorage.setItem('store', value), store)

test('a store that cannot be read opens the sign-in', async ({ page, backend: _ }) => {
  await keepInStore(page, '{"_token_key":')
  await page.goto('/')
  await expect(screen(page, '/login')).toBeVisible()
})

test('stored settings of the wrong type do not sign the user out', async ({ page, backend }) => {
  const user = JSON.stringify({ id: `u${backend.account}`, nickname: 'Mira', gender: 'FEMALE' })
  const broken = { socket_IO_channel: 7, local_key: {}, search_history: 'dragons', chat_bubble_font_size_level_key: 'big' }
  await keepInStore(page, JSON.stringify({ ...broken, _token_key: backend.token, user_info_key: user, unlocked_album_key: 'x' }))
  await page.goto('/')
  await expect(screen(page, '/main')).toBeVisible()
})

test('a page that fails says so, leads back, and is in the log', async ({ page, backend }) => {
  await openTrials(page, backend)
  await tap(page, 'Open a failing page')
  await expect(page.getByText(en.unknown_error)).toBeVisible()
  // Without a pause, it would count as the second of two quick taps.
  await page.waitForTimeout(600)
  await page.getByRole('button', { name: 'Back' }).last().tap()
  await expect(page.getByText(en.unknown_error)).toBeHidden()
  await tap(page, 'Export the log')
  const saved = page.waitForEvent('download')
  await page.getByRole('dialog').getByRole('button', { name: en.confirm }).tap()
  const log = await readFile(await (await saved).path(), 'utf8')
  expect(log).toMatch(/^\[\d{4}-\d\d-\d\dT[\d:.]+\] \[uid:.+\] Page error: .*Error.*\n.*\.js:\d+:\d+/m)
  expect(log).not.toContain('always fails')
})

test('a page whose code could not be loaded opens when the connection is back', { tag: '@olderPhones' }, async ({ page, backend }) => {
  const code = '**/assets/AboutPage*'
  await page.route(code, (route) => route.abort())
  await backend.signIn()
  await page.goto('/#/about-us')
  await expect(page.getByText(en.connect_error)).toBeVisible()
  await page.unroute(code)
  await page.getByRole('button', { name: 'Try again' }).tap()
  await expect(page.getByText(en.about_us_content.slice(0, 40))).toBeVisible()
  await expect(page.getByText(en.connect_error)).toBeHidden()
})

test.describe('a web view that is too old', () => {
  test.use({ locale: 'ja-JP' })
  test('says in the phone’s language what to update', async ({ page }) => {
    await page.addInitScript(() => Object.assign(Array.prototype, { at: undefined }))
    await page.goto('/')
    await expect(page.getByText('Nuvraを開くには')).toBeVisible()
  })
})

test('whatever comes in place of a reply, the user is told and can go on', async ({ page, backend }) => {
  await openTrials(page, backend)
  const on = '/v1/app/download'
  const replies: [Parameters<Backend['next']>[0], string][] = [
    [{ on, raw: '<html>' }, en.unknown_error],
    [{ on, raw: '{"code":"8200","data":"x"}' }, 'code is not an integer'],
    [{ on, code: 4711, msg: 'Not today' }, 'Not today'],
    [{ on, code: 1032, msg: 'Too often' }, en.get_APK_download_url_off_order_notice],
    [{ on, status: 504 }, en.bad_gateway_notice],
    [{ on, broken: true }, en.connect_error],
  ]
  for (const [reply, text] of replies) {
    await backend.next(reply)
    await tap(page, 'Download an update')
    await expect(page.getByText(text)).toBeVisible()
  }
})

test.describe('the live connection', () => {
  let sockets: WebSocket[]
  let times = 0
  const live = () => sockets.filter((socket) => !socket.isClosed())

  /** Checks that there is only one connection, so that each event is received once. */
  async function expectOneConnection(page: Page, backend: Backend) {
    const heard = page.getByRole('listitem')
    const announce = async (title: string) => {
      await backend.emit('announcement_release', { title })
      await expect(heard.last()).toHaveText(title, { timeout: 1000 })
    }
    await expect(() => announce(`Announcement ${++times}`)).toPass({ timeout: 20_000 })
    await announce(`Announcement ${++times}`)
    const titles = await heard.allTextContents()
    expect(titles).toEqual([...new Set(titles)])
    expect(live().length).toBe(1)
  }

  test.beforeEach(async ({ page, backend }) => {
    sockets = []
    page.on('websocket', (socket) => sockets.push(socket))
    await openTrials(page, backend)
    await expectOneConnection(page, backend)
  })

  test('comes back once after a break and from the background', async ({ page, backend }) => {
    await backend.dropSockets()
    await expectOneConnection(page, backend)
    await backend.dropSockets()
    await page.evaluate(() => {
      for (let time = 0; time < 3; time++) document.dispatchEvent(new Event('visibilitychange'))
    })
    await expectOneConnection(page, backend)
  })

  test('follows the server line and the language', async ({ page, backend }) => {
    const port = () => Number(new URL(live()[0]?.url() ?? '').port)
    const firstPort = port()
    await tap(page, 'Choose a server line')
    await page.getByText(en.api_channel_1_option_title).tap()
    await tap(page, en.confirm)
    await expect(page.getByText(en.api_channel_switched_success)).toBeVisible()
    await expectOneConnection(page, backend)
    expect(port()).toBe(firstPort + 1)
    await tap(page, 'Speak Japanese')
    await expect.poll(() => live()[0]?.url()).toContain('LANGUAGE=JAPANESE')
    await expectOneConnection(page, backend)
  })

  test('reconnects after the back end was down for a while', async ({ page, backend }) => {
    // A browser still has to load parts of the app, which are already on a phone.
    await page.waitForLoadState('networkidle')
    await page.context().setOffline(true)
    await backend.dropSockets()
    // Long enough for several attempts.
    await page.waitForTimeout(7_000)
    expect(live().length).toBe(0)
    await page.context().setOffline(false)
    await expectOneConnection(page, backend)
  })
})

test('a live connection that was never answered does not hold the next one back', async ({ page, backend, baseURL }) => {
  let isSwallowed = false
  // The browser breaks connections off when it closes.
  const breakOff = () => {}
  const network = createServer((phone) => {
    phone.on('error', breakOff)
    phone.once('data', (request) => {
      const isLive = /upgrade: websocket/i.test(String(request))
      if (isLive && !isSwallowed) return (isSwallowed = true)
      const service = connect(Number(new URL(baseURL as string).port), 'localhost').on('error', breakOff)
      service.write(request)
      phone.pipe(service).pipe(phone)
    })
  }).listen(0)
  const isAnswered = new Promise((done) => page.on('websocket', (socket) => socket.once('framereceived', done)))
  await page.clock.install()
  await backend.signIn()
  await page.goto(`http://127.0.0.1:${(network.address() as AddressInfo).port}/`)
  await expect.poll(() => isSwallowed).toBe(true)
  // Until the app gives the attempt up, and makes the next one.
  await page.clock.runFor(25_000)
  await isAnswered
  network.close()
})

test.describe('a new version', () => {
  const notice = (version: string, oldest = '1.0.0') => ({
    on: '/v1/version/v2',
    data: { versionNumber: version, miniVersionNumber: oldest, title: `Nuvra ${version}`, content: 'Fewer creaking stairs' },
  })
  const dialog = (page: Page) => page.getByRole('dialog').filter({ hasText: 'Fewer creaking stairs' })

  test('is announced once, and again when asked for', async ({ page, backend }) => {
    await backend.next({ ...notice('2.0.0'), times: 3 })
    await backend.signIn()
    await page.goto('/')
    await expect(dialog(page)).toBeVisible()
    await page.goBack()
    await expect(dialog(page)).toBeHidden()
    await page.goto('/#/trials')
    await page.reload()
    await expect(screen(page, '/trials')).toHaveAttribute('data-phase', 'open')
    await tap(page, 'Look for an update')
    await expect(dialog(page)).toHaveCount(1)
  })

  test('stays in front when this one is too old', async ({ page, backend }) => {
    await backend.next(notice('2.0.0', '1.5.0'))
    await openTrials(page, backend)
    await expect(dialog(page)).toBeVisible()
    await page.goBack()
    await page.touchscreen.tap(10, 10)
    await expect(dialog(page)).toBeVisible()
  })

  test('is downloaded while the user watches', async ({ page, backend }) => {
    await openTrials(page, backend)
    const saved = page.waitForEvent('download')
    await tap(page, 'Download an update')
    const bar = page.getByRole('progressbar')
    await expect.poll(async () => Number(await bar.getAttribute('aria-valuenow'))).toBeGreaterThan(0)
    expect((await saved).suggestedFilename()).toBe('quorvane_v9.9.9.apk')
    expect((await readFile(await (await saved).path())).length).toBe(600_000)
    await expect(page.getByRole('dialog')).toHaveCount(0)
  })

  test('can be cancelled during the download, and downloaded later', async ({ page, backend }) => {
    const file = '**/files/nuvra.apk'
    await page.route(file, () => {})
    await openTrials(page, backend)
    await tap(page, 'Download an update')
    await page.getByRole('dialog').getByRole('button').tap()
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await page.unroute(file)
    const saved = page.waitForEvent('download')
    await tap(page, 'Download an update')
    expect((await readFile(await (await saved).path())).length).toBe(600_000)
    await expect(page.getByText(en.install_apk_failed_notice_title)).toHaveCount(0)
  })

  for (const [fault, file] of [
    ['breaks off', 'broken/nuvra.apk'],
    ['is not there', 'files/none.apk'],
  ] as const)
    test(`that ${fault} is never installed, and the user is told what to do`, async ({ page, backend, baseURL }) => {
      await openTrials(page, backend)
      await backend.next({ on: '/v1/app/download', data: `${baseURL}/${file}` })
      await tap(page, 'Download an update')
      const failed = page.getByRole('dialog').filter({ hasText: en.install_apk_failed_notice_title })
      await expect(failed).toBeVisible()
      await expect(page.getByRole('progressbar')).toHaveCount(0)
      await failed.getByRole('button', { name: en.cancel }).tap()
      await expect(page.getByRole('dialog')).toHaveCount(0)
    })
})
