/*
 * Checks by touch the user's own profile, with its lists, folders and card menus, and the profile
 * of another person. More than one list can be in the document at a time, so the helpers narrow
 * every search to what is current or on top. openProfile signs in before the page is loaded and
 * returns when a first card shows, so that the tests built on it start from a filled list.
 */
import type { Locator, Page } from '@playwright/test'
import { type Backend, expect, test } from './app.ts'
import { fingerOn } from './finger.ts'

/**
 * The place can be a card or a dialog, which keeps buttons of the same name elsewhere out of the
 * search.
 */
const button = (place: Page | Locator, name: string | RegExp) => place.getByRole('button', { name, exact: true })
const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name, exact: true })
/** The cards of the list that is on screen. */
const cards = (page: Page) => page.locator('[data-current] [data-current] li[aria-posinset]:visible')
const list = (page: Page) => page.locator('[aria-busy]:has([role="tablist"])').last()
/**
 * Rounded, because scrollTop can be a fraction and positions are compared for equality.
 */
const place = (page: Page) => list(page).evaluate(({ scrollTop }) => Math.round(scrollTop))
/** Waits until the works of another kind have come to rest. */
async function turnTo(page: Page, kind: string) {
  await tab(page, kind).tap()
  await expect(page.getByRole('tabpanel', { name: kind })).toHaveAttribute('data-current')
}

async function openProfile(page: Page, backend: Backend) {
  await backend.signIn()
  await page.goto('/')
  await page.getByRole('navigation').getByRole('button', { name: 'Profile' }).tap()
  await expect(cards(page).first()).toBeVisible()
}

test('every list of the profile comes back where it was left', { tag: '@olderPhones' }, async ({ page, backend }) => {
  await openProfile(page, backend)
  await turnTo(page, 'DreamWorld')
  await expect(tab(page, /^All 18/)).toBeVisible()
  // Waiting starts before the scroll that causes the request, or a quick response would be missed.
  const more = page.waitForResponse(/dream\/page.*pageNum=2/)
  await list(page).evaluate((element) => element.scrollTo(0, element.scrollHeight))
  await more
  await list(page).evaluate((element) => element.scrollTo(0, 800))
  // Read back instead of taken as 800, since the browser limits a scroll to the height that is
  // there.
  const before = await place(page)
  await tab(page, /^Private/).tap()
  // The private works have a position of their own and do not take over that of the list before.
  await expect.poll(() => place(page)).toBeLessThan(before)
  await turnTo(page, 'Sandbox')
  await expect(cards(page)).toHaveCount(1)
  await turnTo(page, 'DreamWorld')
  await tab(page, /^All 18/).tap()
  await expect.poll(() => place(page)).toBe(before)
})

for (const way of ['by itself', 'when asked again'] as const)
  test(`after a start without a connection the whole profile comes ${way}`, async ({ page, backend }) => {
    await page.addInitScript(() => {
      const line = { isThere: false }
      // Registered before the app's own listeners, so navigator.onLine is already true when these
      // hear of the connection.
      addEventListener('online', () => (line.isThere = true))
      Object.defineProperty(navigator, 'onLine', { get: () => line.isThere })
    })
    const folder = { groupName: 'Lanterns', source: 'WORLD_BOOK', roleType: null }
    // Requests made through page.request are not caught by page.route, and the folder exists
    // before the app asks for it.
    await page.request.post('/v1/group/create', { headers: { TOKEN: backend.token }, data: folder })
    await page.route('**/v1/**', (route) => route.abort())
    await backend.signIn()
    await page.goto('/')
    await page.getByRole('navigation').getByRole('button', { name: 'Profile' }).tap()
    const again = page.getByRole('tabpanel').getByRole('button', { name: 'Try again' }).first()
    await expect(again).toBeVisible()
    await page.unroute('**/v1/**')
    // In the other case no event comes and navigator.onLine stays false, so the button has to work
    // in spite of it.
    if (way === 'by itself') await page.evaluate(() => dispatchEvent(new Event('online')))
    else await again.tap()
    await expect(cards(page).first()).toBeVisible()
    // The folders, the cards and the user's name all have to come, not just the list whose button
    // was tapped.
    await expect(tab(page, /^Lanterns/)).toBeVisible()
    await expect(button(page, 'Lantern Nights')).toBeVisible()
    await expect(page.getByRole('heading', { name: 'Wanderer' })).toBeVisible()
  })

test('a long press on a card opens its menu, and lifting the finger chooses nothing', async ({ page, backend }) => {
  await openProfile(page, backend)
  const box = await cards(page).first().boundingBox()
  const finger = await fingerOn(page)
  // A point 60 pixels to the right of the card's upper left corner and 90 below it.
  await finger.press([(box?.x ?? 0) + 60, (box?.y ?? 0) + 90])
  const cancel = button(page.getByRole('dialog'), 'Cancel')
  await expect(cancel).toBeInViewport()
  // The finger stays down while the menu comes to rest, so that it is lifted over an open menu.
  await page.waitForTimeout(500)
  await finger.lift()
  await cancel.tap()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  // A second route would mean that the press had also opened the card.
  await expect(page.locator('[data-route]')).toHaveCount(1)
})

test('a creation is hidden, put into a new folder, and deleted', async ({ page, backend }) => {
  await openProfile(page, backend)
  await turnTo(page, 'Soulmate')
  // Looked up anew at each use, so it still finds the card after the list has changed.
  const juno = cards(page).filter({ hasText: 'Juno' })
  const choose = async (action: string) => {
    await button(juno, 'More actions').tap()
    await button(page.getByRole('dialog'), action).tap()
  }
  await expect(tab(page, /^Public 2/)).toBeVisible()
  await choose('Permission Settings')
  await page.getByRole('radio', { name: 'Private' }).tap()
  await button(page, 'Confirm').tap()
  // The count on the tab falls from 2 to 1, which shows that the change has reached the tabs too.
  await expect(tab(page, /^Public 1/)).toBeVisible()

  await choose('Remove from Group')
  await button(page.getByRole('dialog'), 'Confirm').tap()
  await choose('Add to Group')
  await button(page, 'New Group').tap()
  await page.getByRole('textbox').fill('Trams')
  await button(page, 'Confirm').tap()
  // The new folder already counts the card that it was made for.
  await tab(page, 'Trams 1').tap()
  await expect(cards(page)).toHaveCount(1)

  await choose('Delete')
  await button(page.getByRole('dialog'), 'Delete').tap()
  await expect(cards(page)).toHaveCount(0)
  // A folder remains when its last card is deleted.
  await expect(tab(page, 'Trams 0')).toBeVisible()
})

// The same steps run with prompt and with late reads, where an old reply must not undo what was
// tapped. The titles differ because Playwright refuses two equal ones in a file.
for (const late of [0, 1900])
  test(`a person is followed, their work kept, and then they are blocked${late ? ', though reads are late' : ''}`, async ({
    page,
    backend,
  }) => {
    await backend.readLate(late)
    await backend.signIn()
    await page.goto('/#/other-profile?id=p-jonah')
    const follow = button(page, /^Follow/)
    // Waits for the state before the tap, so that the change to true is due to the tap.
    await expect(follow).toHaveAttribute('aria-pressed', 'false')
    await follow.tap()
    await expect(follow).toHaveAttribute('aria-pressed', 'true')
    await turnTo(page, 'Soulmate')
    await button(cards(page).first(), 'Add to favorites').tap()
    await expect(button(cards(page).first(), 'Remove from favorites')).toBeVisible()

    await button(page, 'More actions').tap()
    await button(page, 'Block User').tap()
    await button(page.getByRole('dialog'), 'Block').tap()
    await expect(page.getByText('You have blocked this user.').last()).toBeVisible()
    // Blocking empties the list at once, and Unblock below brings the cards back without a new
    // visit.
    await expect(cards(page)).toHaveCount(0)
    await button(page, 'More actions').tap()
    await button(page, 'Unblock').tap()
    await expect(cards(page).first()).toBeVisible()
  })
