import type { Locator, Page } from '@playwright/test'
import { encode } from 'uqr'
import { Backend, expect, test } from './app.ts'

const button = (place: Page | Locator, name: string | RegExp) => place.getByRole('button', { name, exact: true })
const route = (page: Page, name: string) => page.locator(`[data-route="${name}"]`)
const back = (place: Locator) => button(place, 'Back').tap()

for (const late of [0, 1900])
  test(`the following feed keeps its place, and loses whom the user blocks${late ? ', though reads are late' : ''}`, async ({
    page,
    backend,
  }) => {
    await backend.readLate(late)
    await backend.signIn()
    await page.goto('/')
    const main = page.getByRole('navigation')
    await button(main, 'Chat').tap()
    await page.getByRole('tab', { name: 'Following', exact: true }).tap()
    const feed = page.locator('[aria-busy]:has([role="tablist"]):visible')
    const place = () => feed.evaluate(({ scrollTop }) => Math.round(scrollTop))
    await expect(feed.getByText('Tamsin Rook').nth(1)).toBeVisible()
    await feed.evaluate((element) => element.scrollTo(0, 420))
    await button(main, 'Home').tap()
    await button(main, 'Chat').tap()
    await expect.poll(place).toBe(420)
    await page.getByRole('tab', { name: 'Soulmate' }).last().tap()
    await expect(button(feed, 'Iris Vell')).toBeVisible()
    await page.getByRole('tab', { name: 'World Book' }).last().tap()
    await expect.poll(place).toBe(420)

    await feed.evaluate((element) => element.scrollTo(0, 0))
    await button(feed, 'Tamsin Rook').first().tap()
    const news = route(page, '/user-recommendation')
    await expect(button(news, 'Iris Vell')).toBeVisible()
    await button(news, 'Tamsin Rook').tap()
    const profile = route(page, '/other-profile')
    await button(profile, 'More actions').tap()
    await button(page, 'Block User').tap()
    await button(page.getByRole('dialog'), 'Block').tap()
    await expect(profile.getByText('You have blocked this user.').last()).toBeVisible()
    await back(profile)
    await expect(news.getByText('No new creations yet')).toBeVisible()
    // A second quick tap in the same place would be ignored.
    await page.goBack()
    await expect(button(feed, 'Bex of the Last Bus').first()).toBeVisible()
    await expect(feed.getByText('Tamsin Rook').filter({ visible: true })).toHaveCount(0)
  })

test('two people who use the app see what the other has published, and that they are followed', async ({ page, backend }) => {
  const friend = new Backend(page)
  // Only who has been there is known.
  await friend.read('/v1/user')
  await backend.signIn()
  await page.goto(`/#/other-profile?id=u${friend.account}`)
  const profile = route(page, '/other-profile')
  await expect(button(profile, /^The Bakery on the Moon/)).toBeVisible()
  await expect(button(profile, /^A Quiet Revolution/)).toHaveCount(0)
  await profile.getByRole('tab', { name: 'Soulmate' }).tap()
  await expect(button(profile, /^Juno, Tram Stop 9/)).toBeVisible()
  await friend.write('POST', `/v1/follow/u${backend.account}`, {})
  const { list } = await backend.read('/v1/follow/page?pageNum=1&pageSize=20&type=FOLLOWEES')
  expect(list.map(({ user }: { user: { id: string } }) => user.id)).toContain(`u${friend.account}`)
})

test('favourites go together, or one by one from their own pages', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/favorites')
  const favorites = route(page, '/favorites')
  const tab = (name: string) => page.getByRole('tab', { name, exact: true })
  await expect(tab('Soulmate · 3')).toBeVisible()
  await button(favorites, 'Manage').tap()
  await favorites.getByRole('checkbox', { name: 'Hana Mizusawa' }).tap()
  const remove = async () => {
    await button(favorites, 'Remove').tap()
    await button(page.getByRole('dialog'), 'Confirm').tap()
  }
  await backend.next({ on: 'DELETE /v1/collect/batch', code: 1001, msg: 'Not now' })
  await remove()
  await expect(page.getByText('Not now')).toBeVisible()
  await expect(favorites.getByRole('checkbox', { name: 'Hana Mizusawa' })).toBeChecked()
  await remove()
  await expect(tab('Soulmate · 2')).toBeVisible()
  await expect(button(favorites, 'Hana Mizusawa')).toHaveCount(0)

  await tab('World Book · 2').tap()
  await button(favorites, /^The Tavern/).tap()
  const world = route(page, '/world-book-detail')
  await button(world, 'Remove from favorites').tap()
  await expect(button(world, 'Add to favorites')).toBeVisible()
  await back(world)
  await expect(tab('World Book · 1')).toBeVisible()
})

/** Replaces the phone's camera. It shows nothing until `showCode` is called, and knows which of its streams are still running. */
async function fakeCamera(page: Page, text: string) {
  await page.addInitScript((cells) => {
    const canvas = document.createElement('canvas')
    canvas.width = canvas.height = 600
    const paper = canvas.getContext('2d') as CanvasRenderingContext2D
    const camera = { isAllowed: false, seesCode: false, tracks: [] as MediaStreamTrack[], canvas }
    setInterval(() => {
      paper.fillStyle = '#fff'
      paper.fillRect(0, 0, 600, 600)
      paper.fillStyle = '#000'
      const size = Math.floor(480 / cells.length)
      if (!camera.seesCode) return
      for (const [y, row] of cells.entries())
        for (const [x, on] of row.entries()) if (on) paper.fillRect(60 + x * size, 60 + y * size, size, size)
    }, 50)
    navigator.mediaDevices.getUserMedia = async () => {
      if (!camera.isAllowed) throw new DOMException('Refused', 'NotAllowedError')
      const stream = canvas.captureStream(20)
      camera.tracks.push(...stream.getTracks())
      return stream
    }
    Object.assign(window, { camera })
  }, encode(text).data)
  type Camera = { isAllowed: boolean; seesCode: boolean; tracks: MediaStreamTrack[]; canvas: HTMLCanvasElement }
  const change = (changes: Partial<Camera>) =>
    page.evaluate((values) => void Object.assign((window as unknown as { camera: Camera }).camera, values), changes)
  const running = () =>
    page.evaluate(() => (window as unknown as { camera: Camera }).camera.tracks.filter(({ readyState }) => readyState === 'live').length)
  const photo = async () => {
    const address = await page.evaluate(() => (window as unknown as { camera: Camera }).camera.canvas.toDataURL())
    return { name: 'code.png', mimeType: 'image/png', buffer: Buffer.from(address.split(',')[1] as string, 'base64') }
  }
  return { change, running, photo }
}
const hideApp = (page: Page, hidden: boolean) =>
  page.evaluate((value) => {
    Object.defineProperty(document, 'hidden', { configurable: true, get: () => value })
    document.dispatchEvent(new Event('visibilitychange'))
  }, hidden)

test('a code opens what was shared, and the camera runs only while it is looked through', async ({ page, backend, baseURL }) => {
  await backend.signIn()
  const shared = await page.request.post('/v1/share', {
    headers: { TOKEN: backend.token },
    data: { roleId: 'iris-vell', type: 'NORMAL' },
  })
  const { data: shareId } = await shared.json()
  const camera = await fakeCamera(page, `${baseURL}/app/shareWeb?uuid=${shareId}`)
  await page.goto('/')
  await button(page.getByRole('navigation'), 'Profile').tap()
  const scan = route(page, '/scan-code')
  const open = () => button(page, 'Scan a code').tap()
  await open()
  await expect(scan.getByRole('alert')).toHaveText(/let Nuvra use the camera/)
  await camera.change({ isAllowed: true })
  await button(scan, 'Try again').tap()
  await expect.poll(camera.running).toBe(1)
  await hideApp(page, true)
  await expect.poll(camera.running).toBe(0)
  await hideApp(page, false)
  await expect.poll(camera.running).toBe(1)
  await back(scan)
  await expect.poll(camera.running).toBe(0)

  await open()
  await expect.poll(camera.running).toBe(1)
  await camera.change({ seesCode: true })
  const chat = route(page, '/character-chat')
  await expect(chat).toHaveCount(1)
  await expect(scan).toHaveCount(0)
  expect(await camera.running()).toBe(0)
  await back(chat)

  const photo = await camera.photo()
  await camera.change({ seesCode: false })
  await open()
  const chooser = page.waitForEvent('filechooser')
  await button(scan, 'Album').tap()
  await (await chooser).setFiles(photo)
  await expect(chat).toHaveCount(1)
})
