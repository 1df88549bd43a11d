import type { Page } from '@playwright/test'
import jsQR from 'jsqr'
import { type Backend, expect, hold, test } from './app.ts'
import { fingerOn } from './finger.ts'

const card = (page: Page) => page.locator('article:not([inert])')
const name = (page: Page) => card(page).getByRole('heading')
const tab = (page: Page, label: string) => page.getByRole('navigation').getByRole('button', { name: label, exact: true })
const top = (page: Page) => page.locator('[data-route]').last()

async function openHome(page: Page, backend: Backend) {
  await backend.signIn()
  await page.goto('/')
  await expect(name(page)).toBeVisible({ timeout: 15_000 })
}
async function flick(page: Page, direction: 'on' | 'back') {
  const finger = await fingerOn(page)
  const before = await name(page).textContent()
  await (direction === 'on' ? finger.drag([330, 250], [60, 250]) : finger.drag([60, 250], [330, 250]))
  await expect(name(page)).not.toHaveText(before ?? '')
  return (await name(page).textContent()) ?? ''
}

test('the feed has no repetitions and no end, and can be turned back', { tag: '@olderPhones' }, async ({ page, backend }) => {
  await openHome(page, backend)
  const seen = [(await name(page).textContent()) ?? '']
  for (let turn = 0; turn < 12; turn++) seen.push(await flick(page, 'on'))
  expect(new Set(seen).size).toBe(seen.length)
  expect(await flick(page, 'back')).toBe(seen.at(-2))
})

test('the next picture is there before it is swiped to', async ({ page, backend }) => {
  await openHome(page, backend)
  const drawn = () =>
    page
      .locator('[data-shared-tag] img')
      .evaluateAll((images) => images.filter((image) => (image as HTMLImageElement).naturalWidth > 0).length)
  await expect.poll(drawn).toBe(2)
})

test('the picture on screen is loaded before its neighbours', async ({ page, backend }) => {
  const asked: string[] = []
  page.on('request', (request) => request.url().includes('/files/') && asked.push(request.url()))
  const release = await hold(page, /\/files\//)
  await openHome(page, backend)
  await expect.poll(() => asked.length).toBe(1)
  await page.waitForTimeout(1500)
  expect(asked).toHaveLength(1)
  release()
  await expect.poll(() => asked.length).toBeGreaterThan(2)
})

test('without a connection the feed says so, and loads when the user wants it', async ({ page, backend }) => {
  await page.clock.install()
  await backend.signIn()
  await backend.next({ on: '/v1/recommend/home', status: 503, times: 4 })
  await page.goto('/')
  const again = page.getByRole('button', { name: 'Try again' })
  await expect(async () => {
    await page.clock.fastForward(3000)
    await expect(again).toBeVisible({ timeout: 300 })
  }).toPass({ timeout: 20_000 })
  await again.click()
  await expect(name(page)).toBeVisible()
})

test('a creation is added to the favourites and removed, and a refused change is undone', async ({ page, backend }) => {
  await openHome(page, backend)
  const remove = page.getByRole('button', { name: 'Remove from favorites' })
  while (await remove.count()) await flick(page, 'on')
  await page.getByRole('button', { name: 'Add to favorites' }).click()
  await expect(remove).toBeVisible()
  await backend.next({ on: '/v1/collect/:id', code: 1001, msg: 'Not now' })
  await remove.click()
  await expect(page.getByText('Not now')).toBeVisible()
  await remove.click()
  await expect(page.getByRole('button', { name: 'Add to favorites' })).toBeVisible()
})

test('two taps open one chat, and the way back leads to the same creation', async ({ page, backend }) => {
  await openHome(page, backend)
  while (!(await card(page).getByRole('button', { name: 'Chat' }).count())) await flick(page, 'on')
  const shown = (await name(page).textContent()) ?? ''
  await card(page).getByRole('button', { name: 'Chat' }).dblclick()
  await expect(page.locator('[data-route="/character-chat"][data-phase=open]')).toHaveCount(1)
  await page.goBack()
  await expect(page.locator('[data-route="/character-chat"]')).toHaveCount(0)
  await expect(name(page)).toHaveText(shown)
  await expect(name(page)).toBeInViewport()
})

test('a further tap on home brings something new, a hurried one does not', async ({ page, backend }) => {
  await openHome(page, backend)
  const first = await name(page).textContent()
  const requests: string[] = []
  page.on('request', (request) => request.url().includes('limit=1') && !request.url().includes('limit=10') && requests.push(request.url()))
  await tab(page, 'Home').dblclick()
  await expect(name(page)).not.toHaveText(first ?? '')
  expect(requests).toHaveLength(1)
  await flick(page, 'back')
  await expect(name(page)).toHaveText(first ?? '')
})

test('something new also comes after the last creation that there is', async ({ page, backend }) => {
  const [only] = await backend.read('/v1/recommend/home?limit=1')
  await backend.next({ on: '/v1/recommend/home', data: [only] })
  await openHome(page, backend)
  await tab(page, 'Home').click()
  await expect(name(page)).not.toHaveText(only.aiName)
  await expect(name(page)).toBeInViewport({ ratio: 1 })
  await expect(card(page).getByRole('button', { name: /^(Chat|Play)$/ })).toBeInViewport({ ratio: 1 })
})

test('tabs keep their place, and leaving the app takes two presses', { tag: '@olderPhones' }, async ({ page, backend }) => {
  await openHome(page, backend)
  const next = page.locator('article[inert] h2')
  await expect(next).toBeVisible()
  const shown = (await next.textContent()) ?? ''
  const finger = await fingerOn(page)
  await finger.drag([330, 250], [90, 250])
  // Left while it still moves.
  await page.waitForFunction(() => {
    const { left, width } = (document.querySelector('article') as Element).getBoundingClientRect()
    return -left / width > 0.6
  })
  await tab(page, 'Chat').dispatchEvent('click')
  await expect(page.getByRole('tab', { name: 'Following' })).toBeVisible()
  await tab(page, 'Home').click()
  await expect(name(page)).toHaveText(shown)
  await expect(name(page)).toBeInViewport()
  await page.goBack()
  await expect(page.getByText('Press back again to leave')).toBeVisible()
  await expect(name(page)).toBeVisible()
})

test('an announcement is shown once', async ({ page, backend }) => {
  await openHome(page, backend)
  const news = { id: 'n1', language: 'ENGLISH', title: 'Lantern night', content: 'Stories glow in the dark.', version: 1 }
  const notice = page.getByRole('button', { name: 'Lantern night' })
  await expect(async () => {
    await backend.emit('announcement_release', news)
    await expect(notice).toBeVisible({ timeout: 500 })
  }).toPass()
  await notice.click()
  await expect(notice).toHaveCount(0)
  await backend.emit('announcement_release', news)
  await page.waitForTimeout(500)
  await expect(notice).toHaveCount(0)
})

/** What a phone's camera reads from the poster's lower right corner. */
async function readCode(page: Page) {
  const { side, pixels } = await page.locator('[data-route="/share"] canvas').evaluate((canvas) => {
    const { width, height } = canvas as HTMLCanvasElement
    const side = Math.round(width / 4)
    const context = (canvas as HTMLCanvasElement).getContext('2d') as CanvasRenderingContext2D
    return { side, pixels: Array.from(context.getImageData(width - side, height - side, side, side).data) }
  })
  return jsQR(Uint8ClampedArray.from(pixels), side, side)?.data
}

test('a poster contains a code with its link, and is saved completely', { tag: '@olderPhones' }, async ({ page, backend }) => {
  await openHome(page, backend)
  const shown = (await name(page).textContent()) ?? ''
  await page.getByRole('button', { name: 'Share' }).click()
  await expect(page.getByRole('img', { name: shown })).toBeVisible()
  await expect.poll(() => readCode(page), { timeout: 20_000 }).toMatch(/\/app\/shareWeb\?uuid=[^&]+&invitationCode=\d*&language=en$/)
  const download = page.waitForEvent('download')
  await top(page).getByRole('button', { name: 'Save Image' }).click()
  expect((await download).suggestedFilename()).toMatch(/\.png$/)
  await expect(page.locator('[data-route="/share"]')).toHaveCount(0)
})

test('a share that fails closes its page', async ({ page, backend }) => {
  await openHome(page, backend)
  await backend.next({ on: 'POST /v1/share', code: 1001, msg: 'No sharing today' })
  await page.getByRole('button', { name: 'Share' }).click()
  await expect(page.getByText('No sharing today')).toBeVisible()
  await expect(page.locator('[data-route="/share"]')).toHaveCount(0)
})

test("today's sheets are offered until they are claimed", async ({ page, backend }) => {
  await backend.next({ on: '/v1/photo/paper/check', data: false })
  await backend.next({ on: '/v1/photo/paper/daily', data: true })
  await openHome(page, backend)
  const gift = page.getByRole('dialog')
  await expect(gift).toContainText('3 Bonus Sheets')
  await page.mouse.click(10, 10)
  await gift.getByRole('button', { name: 'Claim Now' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'OK' }).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('the rules of creating are accepted once; then a new world begins with its rules', async ({ page, backend }) => {
  await openHome(page, backend)
  await tab(page, 'Create').dblclick()
  const go = page.getByRole('button', { name: 'Continue Creating' })
  await expect(go).toBeDisabled()
  await page.getByRole('checkbox').click()
  // The second of two quick taps must not reach what the dialog has uncovered.
  await go.dblclick()
  await backend.next({ on: '/v1/world/draft', data: { list: [], total: 0 } })
  await expect(page.locator('[data-route="/character-chat"]')).toHaveCount(0)
  await page.getByRole('button', { name: 'Worldbook' }).click()
  await page.getByRole('button', { name: 'Odyssey Mode', exact: true }).click()
  const creating = page.locator('[data-route="/world-book-create"]')
  await expect(creating).toContainText('1920s')
  await page.goBack()
  await expect(creating).toHaveCount(0)
  await page.getByRole('button', { name: 'Close' }).click()
  await tab(page, 'Create').click()
  await expect(page.getByRole('button', { name: 'Worldbook' })).toBeVisible()
})

test('an app that is too old keeps asking for its update', async ({ page, backend }) => {
  const data = { versionNumber: '99.0.0', miniVersionNumber: '98.0.0', title: 'Time for a new coat', content: 'Please update.' }
  await backend.next({ on: '/v1/version/v2', data })
  await openHome(page, backend)
  const dialog = page.getByRole('dialog', { name: 'Time for a new coat' })
  await expect(dialog).toBeVisible()
  await page.mouse.click(20, 20)
  await page.goBack()
  await dialog.getByRole('button', { name: 'Update' }).click()
  await expect(dialog).toBeVisible()
})
