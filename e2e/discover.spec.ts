/*
 * Browses, swipes and searches the Discover page with touch, and checks what the lists show. The
 * tests that start from the home page go through openDiscover, which returns once a card is
 * visible. Their locators describe what is on screen at the moment of use, so the same one means
 * another list after a tab is changed. Slow or special replies are queued on the backend before
 * the action that fetches them.
 */
import type { Locator, Page } from '@playwright/test'
import { type Backend, expect, test } from './app.ts'
import { fingerOn } from './finger.ts'

const button = (place: Page | Locator, name: string) => place.getByRole('button', { name, exact: true })
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const top = (page: Page) => page.locator('[data-route]').last()
/** The cards of the category that is on screen. */
const cards = (page: Page) => page.locator('[data-current] li[aria-posinset] [role="group"]:visible')

async function openDiscover(page: Page, backend: Backend) {
  await backend.signIn()
  await page.goto('/')
  await page.getByRole('navigation').getByRole('button', { name: 'Discover' }).tap()
  await expect(cards(page).first()).toBeVisible()
}

test('worlds by category and by their rules; each list comes back where it was left', { tag: '@olderPhones' }, async ({
  page,
  backend,
}) => {
  await openDiscover(page, backend)
  // Finds the nearest ancestor that has aria-busy, whatever its value. As the search starts from
  // the first card on screen, this becomes the Horror list after that tab is tapped, and the first
  // list again later.
  const list = cards(page).first().locator('xpath=ancestor::*[@aria-busy][1]')
  const place = () => list.evaluate(({ scrollTop }) => Math.round(scrollTop))
  await list.evaluate((element) => element.scrollTo(0, 1100))
  // The position is read back instead of taken as 1100, since the browser limits scrolling to the
  // length of the list.
  const before = await place()
  await tab(page, 'Horror').tap()
  await expect(tab(page, 'Horror')).toHaveAttribute('aria-selected', 'true')
  await expect.poll(place).toBeLessThan(before)
  await tab(page, 'All').tap()
  // Measuring rows above it may have moved it by a fraction of a pixel.
  await expect.poll(async () => Math.abs((await place()) - before)).toBeLessThan(5)

  await button(top(page), 'All').tap()
  await page.getByRole('menuitemradio', { name: 'Enigma' }).tap()
  // An empty list would pass this too, which is why the next check asks for at least one card.
  await expect(cards(page).filter({ hasNotText: 'Enigma Mode' })).toHaveCount(0)
  await expect(cards(page).first()).toBeVisible()
})

test('each swipe turns to the next category', { tag: '@olderPhones' }, async ({ page, backend }) => {
  await openDiscover(page, backend)
  const finger = await fingerOn(page)
  for (const category of ['Horror', 'Quest']) {
    await finger.drag([330, 640], [90, 640])
    // The assertion passes at the first match, so it could catch a tab that is merely passed on
    // the way. Waiting first and then allowing just 100 ms tests where the swipe came to rest: one
    // category further, not two.
    await page.waitForTimeout(900)
    await expect(tab(page, category)).toHaveAttribute('aria-selected', 'true', { timeout: 100 })
  }
})

test('a character that was disabled meanwhile says so and stays closed', async ({ page, backend }) => {
  const disabled = { id: 'gone', aiName: 'Secret name', verifyState: 'FORBIDDEN', image: '/files/none.webp' }
  // Queued before the app opens, so that it is ready for the first request to this path. The
  // single entry also lets cards(page).tap() below work, as a tap needs exactly one match.
  await backend.next({ on: '/v1/ai/role/page/category', data: { list: [disabled], hasNextPage: false } })
  await openDiscover(page, backend)
  await tab(page, 'Soulmate').tap()
  await expect(cards(page)).toHaveCount(1)
  await expect(page.getByText('Secret name')).toHaveCount(0)
  await cards(page).tap()
  await expect(page.getByRole('dialog')).toBeVisible()
  await page.getByRole('dialog').getByRole('button').tap()
  await expect(page.locator('[data-route="/character-chat"]')).toHaveCount(0)
})

test('a search finds worlds, characters and people, and is remembered only when it was submitted', async ({ page, backend }) => {
  await openDiscover(page, backend)
  await button(page, 'Search').tap()
  const field = page.getByRole('textbox')
  await field.fill('never sent')
  await button(page, 'Cancel').tap()
  // Without a pause, it would count as the second of two quick taps.
  await page.waitForTimeout(600)
  await button(page, 'Search').tap()
  await expect(page.getByText('never sent')).toHaveCount(0)

  // Holds back the answer for "lantern" by 1500 ms, so that it comes in after the search for "sea"
  // has been sent. An answer to an older search must not replace the newer results.
  await backend.next({ on: '/v1/world/keyword', delay: 1500, data: { list: [{ id: 'old', name: 'The old answer' }] } })
  // The wait starts before the request is made, or the response could be missed.
  const late = page.waitForResponse(/world\/keyword.*lantern/)
  await field.fill('lantern')
  await field.press('Enter')
  await field.fill('sea')
  await field.press('Enter')
  const found = page.getByRole('tabpanel').locator('li[aria-posinset]:visible')
  await expect(found.first()).toBeVisible()
  // Without waiting for the whole late reply, the next check could pass just because it had not
  // arrived.
  await (await late).finished()
  await expect(page.getByText('The old answer')).toHaveCount(0)
  // Discover has a tab of this name as well; last() takes the one that comes later in the
  // document.
  await tab(page, 'Soulmate').last().tap()
  await expect(found.first()).toBeVisible()

  await expect(field).not.toBeFocused()
  await button(page, 'Clear').tap()
  await expect(button(page, 'sea')).toBeVisible()
  // These keys go to whatever has the focus, so the text reaches the field only if Clear put the
  // focus back there. Enter is not pressed: the results have to come after the tap on the heading.
  await page.keyboard.type('sea')
  await page.getByRole('heading', { name: 'Search History' }).tap()
  await expect(found.first()).toBeVisible()
  await button(page, 'Clear').tap()
  await button(page, 'lantern').tap()
  await expect(field).toHaveValue('lantern')
})

test("a character's page keeps it as a favourite, and leads to others with the same label", async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/character?id=lumi')
  const detail = page.locator('[data-route="/character"]')
  await expect(detail.getByRole('heading', { level: 1 })).toContainText('Lumi')
  await button(detail, 'Favorite').tap()
  await expect(button(detail, 'Favorited')).toBeVisible()
  await detail.getByRole('button', { name: 'By the sea' }).tap()
  await expect(page.getByRole('textbox')).toHaveValue('By the sea')
})

test('a list loads on by itself while it does not fill the screen', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/character-list')
  // Nothing is scrolled here, so the rows beyond the tenth have to be fetched without the user's
  // help.
  await expect.poll(() => page.locator('[data-route="/character-list"] li[aria-posinset]').count()).toBeGreaterThan(10)
})
