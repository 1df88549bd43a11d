/*
 * Has dreams and album pictures drawn while pages are left, connections drop and the app restarts,
 * and checks that neither picture nor description is lost. The function open signs in, prepares
 * local storage and loads a route; onTop then waits for the page that is last in the document. How
 * a drawing goes is decided by the entry queued for dream_make or album_make, which must be there
 * before the button is tapped. Some tests also read the backend, to see what was charged or
 * stored.
 */
import type { Page } from '@playwright/test'
import { type Backend, expect, test } from './app.ts'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const top = (page: Page) => page.locator('[data-route]').last()
/**
 * Returns the promise of a retrying assertion, so callers must await it; it then also serves as
 * the wait for a page change.
 */
const onTop = (page: Page, route: string) => expect(top(page)).toHaveAttribute('data-route', route)

async function open(page: Page, backend: Backend, address: string) {
  await backend.signIn()
  // This runs before the page's own scripts on every load, reloads included. It therefore merges
  // the two flags into what is stored, as replacing the entry would wipe out what the app had kept
  // there.
  await page.addInitScript(() => {
    const store = JSON.parse(localStorage.getItem('store') ?? '{}')
    localStorage.setItem('store', JSON.stringify({ ...store, creation_noticed_key: true, dream_start_notice_key: true }))
  })
  await page.goto(`/#${address}`)
}

test('a character is drawn in a scene, and the dream stands first in its list', async ({ page, backend }) => {
  await open(page, backend, '/dream-start?id=odile')
  await button(page, 'Draw Dream').tap()
  await top(page).getByRole('textbox', { name: 'Scene Description' }).fill('On the pier with a lantern')
  await backend.next({ on: 'dream_make', data: { nsfw: 'YES' } })
  await top(page).getByRole('button', { name: 'Draw Dream' }).tap()
  await button(page, 'Unlock').tap()
  await button(page, 'Next').tap()
  await onTop(page, '/dream-info')
  await expect(top(page)).toHaveAttribute('data-phase', 'open')
  // With force, Playwright skips its checks on whether the checkbox can be used, so the tap is
  // delivered in any state. The app must answer it with the message below.
  await top(page).getByRole('checkbox').tap({ force: true })
  await expect(page.getByText('cannot be made public')).toBeVisible()
  await top(page).getByRole('textbox').fill('The last lantern')
  await top(page).getByRole('button', { name: 'Save' }).tap()
  await onTop(page, '/character-dream-list')
  const newest = top(page).getByRole('listitem').first()
  // The Unlock on the result page does not carry over: in the list, the same picture is covered
  // again.
  await newest.getByRole('button', { name: 'Unlock' }).tap()
  await expect(newest.getByRole('button', { name: 'The last lantern' })).toBeVisible()
  await button(page, 'Back').tap()
  await onTop(page, '/dream-start')
})

test('on the smallest phone, a tap on the title of a dream opens the keyboard', async ({ page, backend }) => {
  await page.setViewportSize({ width: 320, height: 568 })
  await open(page, backend, '/dream-start?id=odile')
  await button(page, 'Draw Dream').tap()
  await top(page).getByRole('textbox', { name: 'Scene Description' }).fill('On the pier')
  await top(page).getByRole('button', { name: 'Draw Dream' }).tap()
  await button(page, 'Next').tap()
  await onTop(page, '/dream-info')
  await expect(top(page)).toHaveAttribute('data-phase', 'open')
  const title = top(page).getByRole('textbox')
  // Without a box, the values fall back to 0 and the tap lands in the corner, so the focus check
  // below fails.
  const { x = 0, y = 0, width = 0, height = 0 } = (await title.boundingBox()) ?? {}
  // Taps the bare coordinates. A tap through the locator would scroll first and wait until nothing
  // is in the way, and so hide that the title is covered or out of reach.
  await page.touchscreen.tap(x + width / 2, y + height / 2)
  await expect(title).toBeFocused()
})

async function describe(page: Page) {
  // Waits until the album has loaded, as a list still empty would have no items.
  await expect(top(page).getByRole('listitem')).not.toHaveCount(0)
  await page.getByRole('button', { name: 'Add', exact: true }).tap()
  await top(page).getByRole('radio', { name: 'Night ink' }).tap()
  await top(page).getByRole('textbox').fill('A pilot')
}
async function drawInBackground(page: Page) {
  await describe(page)
  await button(page, 'Summon').tap()
  const leave = button(page, 'Send to Back')
  await expect(leave).toBeVisible()
  // A tap right after another one counts as the second half of a double tap and is ignored.
  await expect(async () => {
    // An earlier round may have worked after all, so the button is looked for without waiting. If
    // a tap was ignored, the check below fails after a second and toPass starts another round.
    if (await leave.isVisible()) await leave.tap({ timeout: 1000 })
    await expect(leave).toBeHidden({ timeout: 1000 })
  }).toPass({ timeout: 20_000 })
  // The page that was left also says "Generating..." while it slides away.
  await onTop(page, '/album-list')
}

test('a picture that is drawn while the connection is lost turns up in the album', async ({ page, backend }) => {
  await open(page, backend, '/album-list')
  await backend.next({ on: 'album_make', delay: 5000 })
  await drawInBackground(page)
  await expect(page.getByText('Generating...')).toBeVisible({ timeout: 20_000 })
  // The reply is delayed by 5 seconds, so the connection goes while the picture is outstanding.
  // The album has to go from 14 to 15 without it.
  await backend.dropSockets()
  await expect(page.getByText('All 15/30')).toBeVisible({ timeout: 20_000 })
  await expect(page.getByText('Generating...')).toBeHidden()
})

test('who has left before a picture was accepted is told once it is in the album, and the next tap has another drawn', async ({
  page,
  backend,
}) => {
  await open(page, backend, '/album-list')
  // Counts the sheets left on the backend, which tells how many drawings were charged.
  const sheets = async () => (await backend.read('/v1/user')).photoPaper.permanentCount
  const before = await sheets()
  await backend.next({ on: 'album_make', delay: 8000 })
  await describe(page)
  await button(page, 'Summon').tap()
  await onTop(page, '/album-creating')
  await backend.dropSockets()
  await button(page, 'Send to Back').tap()
  await onTop(page, '/album-list')
  await page.getByRole('button', { name: 'Add', exact: true }).tap()
  // Nothing has been accepted yet, so the form still offers the description. The notice about the
  // saved picture comes while this form is open.
  await expect(top(page).getByRole('textbox')).toHaveValue('A pilot')
  await expect(page.getByText('Saved to My Keepsakes')).toBeVisible()
  // One sheet less: the lost connection did not make the picture be charged twice. The next Summon
  // must take a second one, for a drawing of its own.
  expect(await sheets()).toBe(before - 1)
  await button(page, 'Summon').tap()
  await expect.poll(sheets).toBe(before - 2)
})

test('a picture for the album that is refused leaves its description as it was', async ({ page, backend }) => {
  await open(page, backend, '/album-list')
  await describe(page)
  await backend.next({ on: 'album_make', code: 1038, msg: 'No' })
  await button(page, 'Summon').tap()
  // The app's own text for code 1038, in place of the "No" from the reply.
  await expect(page.getByText('Failed to generate the image')).toBeVisible()
  await onTop(page, '/custom-album-drawing')
  await expect(top(page).getByRole('textbox')).toHaveValue('A pilot')
  await expect(top(page).getByRole('radio', { name: 'Night ink' })).toBeChecked()
})

test('a picture for the album survives the end of the app, or its description if it was not accepted yet', async ({ page, backend }) => {
  await open(page, backend, '/album-list')
  const paper = async () => (await backend.read('/v1/user')).photoPaper.permanentCount
  // Read once for both runs of endApp, so before - 1 means one sheet for the whole test.
  const before = await paper()
  const endApp = async (isAccepted: boolean) => {
    await button(page, 'Summon').tap()
    await onTop(page, '/album-creating')
    // The fallen count is the sign that the backend has accepted the request; ending the app
    // earlier would test the other case.
    if (isAccepted) await expect.poll(paper).toBe(before - 1)
    await page.waitForTimeout(1000)
    // This changes just the hash, which keeps the app running. The reload is what ends it, and it
    // starts again in the album.
    await page.goto('/#/album-list')
    await page.reload()
  }
  await describe(page)
  await backend.next({ on: 'album_make', silent: true })
  await endApp(false)
  await expect(top(page).getByRole('listitem')).not.toHaveCount(0)
  await page.getByRole('button', { name: 'Add', exact: true }).tap()
  await expect(top(page).getByRole('radio', { name: 'Night ink' })).toBeChecked()
  await expect(top(page).getByRole('textbox')).toHaveValue('A pilot')
  // Summon is tapped in the form that came back, without filling in anything again. Once accepted,
  // the picture turns up in the album and the form is empty.
  await endApp(true)
  await expect(page.getByText('All 15/30')).toBeVisible({ timeout: 20_000 })
  await page.getByRole('button', { name: 'Add', exact: true }).tap()
  await expect(top(page).getByRole('textbox')).toHaveValue('')
})

test('the album keeps its place behind a picture, and loses only what was marked', async ({ page, backend }) => {
  await open(page, backend, '/album-list')
  const cell = top(page).getByRole('listitem').nth(8)
  await cell.waitFor()
  // 14 pictures and one other item. The list has to be complete and the page open before
  // scrolling, or the measured place could still shift.
  await expect(top(page).getByRole('listitem')).toHaveCount(15)
  await expect(top(page)).toHaveAttribute('data-phase', 'open')
  await top(page)
    .locator('[aria-busy]')
    .evaluate((list) => list.scrollTo(0, 150))
  const place = await cell.boundingBox()
  await cell.tap()
  await onTop(page, '/album-detail')
  await expect(top(page).getByText('AI-Generated')).toBeVisible()
  await button(page, 'Awaken as').tap()
  await expect(page.getByRole('menuitem', { name: 'A WorldBook' })).toBeVisible()
  // Escape must close the menu alone and leave the picture's page open.
  await page.keyboard.press('Escape')
  await onTop(page, '/album-detail')
  await top(page).getByRole('button', { name: 'Back' }).tap()
  await onTop(page, '/album-list')
  // Compares position and size exactly, so a list that came back at another scroll position fails.
  await expect.poll(() => cell.boundingBox()).toEqual(place)
  await button(page, 'Select').tap()
  await cell.tap()
  const deletion = page.waitForRequest((request) => request.method() === 'DELETE')
  await button(page, 'Delete (1)').tap()
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).tap()
  // One id and nothing behind it: neither a plain comma nor an encoded one, which would begin with
  // a percent sign, may follow.
  expect((await deletion).url()).toMatch(/ids=[^,%]+$/)
  await expect(page.getByText('All 13/30')).toBeVisible()
})

test('a dream becomes the background of the chat that is open below', async ({ page, backend }) => {
  await open(page, backend, '/character-chat?id=odile')
  await button(page, 'Draw a dream').tap()
  await onTop(page, '/dream-start')
  await button(page, 'View All').tap()
  await onTop(page, '/character-dream-list')
  await top(page).getByRole('listitem').first().tap()
  await onTop(page, '/dream-detail')
  const like = top(page).getByRole('button', { name: 'Like' })
  await like.tap()
  await expect(like).toHaveAttribute('aria-pressed', 'true')
  await button(page, 'Set as Chat Background').tap()
  await onTop(page, '/character-chat')
  // A count of 1 shows that the app went back to the chat below instead of opening a second one
  // over it.
  await expect(page.locator('[data-route="/character-chat"]')).toHaveCount(1)
})

test('a like stays, though the list is opened again before it can know of it, and the heart is tapped once more', async ({
  page,
  backend,
}) => {
  // Reads lag by 2 seconds, so the second visit can get a list that does not have the like yet.
  await backend.readLate(2000)
  await open(page, backend, '/dream-start?id=odile')
  const like = top(page).getByRole('button', { name: 'Like' }).first()
  for (let visits = 0; visits < 2; visits++) {
    await button(page, 'View All').tap()
    await onTop(page, '/character-dream-list')
    // In the second round this taps a heart that was liked before. The outcome must again be a
    // like, not its removal.
    await like.tap()
    await expect(like).toHaveAttribute('aria-pressed', 'true')
    await top(page).getByRole('button', { name: 'Back' }).tap()
    await onTop(page, '/dream-start')
  }
  // As long as the lag of the reads, so that the request below gets the current state.
  await page.waitForTimeout(2000)
  const { list } = await backend.read('/v1/dream/page?pageNum=1&pageSize=10&searchType=LATEST&roleId=odile')
  expect(list[0].meLike).toBe(true)
})

test('the animation of a picture that is being drawn runs only on screen, and not with reduced motion', async ({ page, backend }) => {
  await open(page, backend, '/album-list')
  await backend.next({ on: 'album_make', silent: true })
  await drawInBackground(page)
  // Brings a job id but no picture, so the sign stays while its animation is examined.
  await backend.emit('album_make', { jobId: 'slow' })
  const sign = page.getByText('Generating...').locator('..')
  await expect(sign).toBeVisible()
  // Compares the markup at two moments 300 ms apart. An animation shows up here only because it
  // changes the element's content.
  const moves = () =>
    sign.evaluate(async (element) => {
      const before = element.innerHTML
      await new Promise((done) => setTimeout(done, 300))
      return element.innerHTML !== before
    })
  await expect.poll(moves).toBe(true)
  // The wheel acts on what is under the pointer, so it has to be over the list first.
  await page.mouse.move(200, 400)
  await page.mouse.wheel(0, 400)
  await expect(sign).not.toBeInViewport()
  await expect.poll(moves).toBe(false)
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await page.mouse.wheel(0, -400)
  await expect(sign).toBeInViewport()
  // Being back on screen would start the animation again; with reduced motion, the markup must
  // stay the same.
  expect(await moves()).toBe(false)
})
