/*
 * Ends the session, the connection or a world while something covers the screen, and checks that
 * the cover goes by itself. The ask functions bring the app to the point of waiting and return
 * once the spinner or the waiting page is visible, so the end cannot come too early. The tests
 * then emit an event or drop the sockets and look at the routes and spinners that remain. The
 * first two tests run once for each row of a table.
 */
import type { Page } from '@playwright/test'
import { en } from '../src/i18n/tables/en.ts'
import { type Backend, expect, hold, test } from './app.ts'

// Everything that covers the screen must disappear by itself when the session, the connection or its page ends.

const top = (page: Page) => page.locator('[data-route]').last()
const screen = (page: Page, route: string) => page.locator(`[data-route="/${route}"]`)
const spinner = (page: Page) => page.locator('[aria-busy=true]')

async function open(page: Page, backend: Backend, address: string, user = {}) {
  await backend.signIn(user)
  await page.addInitScript(() => {
    // Merges into what is stored, as this script runs again on each load and must keep what the
    // app has written.
    const store = JSON.parse(localStorage.getItem('store') ?? '{}')
    localStorage.setItem('store', JSON.stringify({ ...store, creation_noticed_key: true, dream_start_notice_key: true }))
  })
  await page.goto(`/#/${address}`)
}
async function askForDream(page: Page) {
  await top(page).getByRole('button', { name: 'Draw Dream' }).tap()
  await screen(page, 'dream-input').getByRole('textbox', { name: 'Scene Description' }).fill('On the pier')
  await screen(page, 'dream-input').getByRole('button', { name: 'Draw Dream' }).tap()
  await expect(spinner(page)).toBeVisible()
}
async function askForAlbumPicture(page: Page) {
  await page.getByRole('button', { name: 'Add', exact: true }).tap()
  await top(page).getByRole('radio', { name: 'Night ink' }).tap()
  await top(page).getByRole('textbox').fill('A pilot')
  await top(page).getByRole('button', { name: 'Summon' }).tap()
  await expect(screen(page, 'album-creating')).toBeVisible()
}
/** Returns a function that lets the reply through. */
async function sayWhoIAm(page: Page) {
  // The reply has to be held before Continue sends the request. Otherwise it could be answered
  // before the session ends.
  const answer = await hold(page, /\/v1\/user$/)
  await page.getByRole('button', { name: en.skip }).tap()
  await page.getByRole('textbox', { name: en.user_improve_nick_name_hint_text }).fill('Wren')
  await page.getByRole('radio', { name: en.user_gender_other }).tap()
  await page.getByRole('button', { name: en.continue, exact: true }).tap()
  await expect(spinner(page)).toBeVisible()
  return answer
}

// With as const, each row keeps its own types, so the address, function and user fit together.
// Only sayWhoIAm returns a function, hence answer?.() below.
for (const [what, address, ask, user] of [
  ['a dream is asked for', 'dream-start?id=odile', askForDream, {}],
  ['somebody new says who they are', '', sayWhoIAm, { gender: '' }],
] as const)
  test(`a session that ends while ${what} leaves the sign-in and nothing over it`, async ({ page, backend }) => {
    await backend.next({ on: 'dream_make', silent: true })
    await open(page, backend, address, user)
    const answer = await ask(page)
    await backend.emit('message', null, 8402, 'Expired')
    await expect(screen(page, 'login')).toBeVisible()
    await expect(spinner(page)).toHaveCount(0)
    // Lets the held reply arrive after the sign-in is shown. It must not open a page or a spinner
    // any more, and the following second gives it time to do so.
    answer?.()
    await page.waitForTimeout(1000)
    await expect(page.locator('[data-route]')).toHaveCount(1)
    await expect(screen(page, 'login')).toBeVisible()
  })

for (const [event, address, ask, end] of [
  ['dream_make', 'dream-start?id=odile', askForDream, 'dream-result'],
  ['album_make', 'album-list', askForAlbumPicture, 'album-list'],
] as const)
  test(`the wait for a picture whose request was lost with the connection ends with the picture: ${event}`, async ({ page, backend }) => {
    // The first request gets no answer, so the wait can only end through what the app does after
    // the connection is back.
    await backend.next({ on: event, silent: true })
    await open(page, backend, address)
    await ask(page)
    await backend.dropSockets()
    // A dream leads on to its result, while an album picture leads back to the album. No
    // connection error may remain in either case.
    await expect(top(page)).toHaveAttribute('data-route', `/${end}`, { timeout: 40_000 })
    await expect(page.getByText(en.connect_error)).toHaveCount(0)
    await expect(spinner(page)).toHaveCount(0)
  })

test('when a world is disabled, its journal and the offer in it close', async ({ page, backend }) => {
  // Triples the time limit, as opening the journal alone may take up to 40 seconds.
  test.slow()
  await open(page, backend, 'world-book-coc-chat?id=the-last-lighthouse&mode=COC')
  const journal = screen(page, 'world-book-coc-chapter-map')
  await screen(page, 'world-book-coc-chat').getByRole('button', { name: 'Journal' }).click({ timeout: 40_000 })
  await journal.getByRole('button', { name: 'Restore Location View' }).click()
  await expect(top(page).getByRole('button', { name: 'Unlock Vision' })).toBeVisible()
  // Names the world that is open. The chat, its journal and the offer over it must go together and
  // leave the main page as the single route.
  await backend.emit('world_book_message_error', 'the-last-lighthouse', 3027, 'Disabled')
  await expect(page.locator('[data-route]')).toHaveCount(1)
  await expect(screen(page, 'main')).toBeVisible()
})
