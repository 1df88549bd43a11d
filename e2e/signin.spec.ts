/*
 * Follows people into the app through the sign-in by device: consent, invitation code, name and
 * welcome, and also refusals, deleted accounts and lost connections. The device id put into
 * storage before the start decides which account the back end finds, and endings such as
 * "-regular" choose its state. Expected texts come from the app's English table, so a new wording
 * there needs no change here. The last tests look at the log for the support, a small screen and
 * the start logo.
 */
import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { en } from '../src/i18n/tables/en.ts'
import { expect, loseReply, test } from './app.ts'
import { screenAtRest } from './finger.ts'

const deviceButton = (page: Page) => page.getByRole('button', { name: en.login_by_device_title })
/**
 * Finds a screen by its route, also while something covers it.
 */
const screen = (page: Page, route: string) => page.locator(`[data-route="${route}"]`)

/** The app as it opens on a phone that is known by this name. */
async function openAs(page: Page, device: string) {
  // Written before the app's scripts run, since the app reads its device id from there. It is
  // written again at each load.
  await page.addInitScript((id) => localStorage.setItem('secure.device_id_key', id), device)
  await page.goto('/')
}
/**
 * Ticks the box first, so no consent dialog comes between. It returns right after the tap, and the
 * caller waits for what follows.
 */
async function signInAs(page: Page, device: string) {
  await openAs(page, device)
  await page.getByRole('checkbox').tap()
  await deviceButton(page).tap()
}

test('somebody new agrees, signs in and enters a code', async ({ page, backend }) => {
  await openAs(page, backend.account)
  // The second of two quick taps must not close what the first one has opened.
  await deviceButton(page).dblclick()
  const consent = page.getByRole('dialog')
  await expect(consent.getByRole('link', { name: en.privacy_policy })).toBeVisible()
  // Agreeing ticks the box but does not sign in, which is why the button is tapped once more
  // below.
  await consent.getByRole('button', { name: en.login_ppsa_notice_agree, exact: true }).tap()
  await expect(consent).toBeHidden()
  await expect(page.getByRole('checkbox')).toBeChecked()
  await deviceButton(page).tap()

  const code = page.getByRole('textbox', { name: en.login_invitation_title })
  const activate = page.getByRole('button', { name: en.activate })
  // A refused code stays in the field, so that it can be corrected instead of typed again.
  for (const [typed, answer] of [
    ['NUVR-000000', en.login_invitation_code_invalid],
    ['NUVR-999999', en.login_invitation_code_exceeded],
  ] as const) {
    await code.fill(typed)
    await activate.tap()
    await expect(page.getByText(answer)).toBeVisible()
    await expect(code).toHaveValue(typed)
  }
  await code.fill('NUVR-Friend')
  await activate.tap()
  await expect(page.getByText(en.login_invitation_verified_success)).toBeVisible()
  await expect(page.getByText(en.user_improve_nick_name_tips)).toBeInViewport()
})

test('somebody new says who they are and is welcomed, also when the connection breaks in between', { tag: '@olderPhones' }, async ({
  page,
  backend,
}) => {
  await signInAs(page, backend.account)
  await page.getByRole('button', { name: en.skip }).tap()
  const name = page.getByRole('textbox', { name: en.user_improve_nick_name_hint_text })
  const go = page.getByRole('button', { name: en.continue, exact: true })
  await name.fill('Wren 🕊️')
  // A name alone is not enough: the button waits for the choice below.
  await expect(go).toBeDisabled()
  await page.getByRole('radio', { name: en.user_gender_other }).tap()
  // Breaks one attempt to save. What was typed has to survive it, so that a second tap is enough.
  await backend.next({ on: 'PUT /v1/user', broken: true })
  await go.tap()
  await expect(page.getByText(en.connect_error)).toBeVisible()
  await expect(name).toHaveValue('Wren 🕊️')
  await go.tap()
  await expect(screen(page, '/welcome')).toBeVisible()
})

test('who has to bring a code cannot go on without one, and goes back to where they came from', async ({ page, backend }) => {
  // The ending makes an account that cannot skip the code.
  await signInAs(page, `${backend.account}-invited-only`)
  await expect(page.getByRole('button', { name: en.activate })).toBeDisabled()
  await expect(page.getByRole('button', { name: en.skip })).toBeHidden()
  await page.goBack()
  await expect(deviceButton(page)).toHaveCount(1)
  // Going back leads to a sign-in screen on which consent has to be given anew.
  await expect(page.getByRole('checkbox')).not.toBeChecked()
})

test('a user who skips the code can return to it', async ({ page, backend }) => {
  await signInAs(page, backend.account)
  await page.getByRole('button', { name: en.skip }).tap()
  await expect(page.getByText(en.user_improve_nick_name_tips)).toBeInViewport()
  await page.goBack()
  await expect(page.getByRole('button', { name: en.activate })).toBeInViewport()
})

test('an account that waits for its deletion can be called back', async ({ page, backend }) => {
  await signInAs(page, `${backend.account}-regular-frozen`)
  await expect(page.getByText(en.account_status_title)).toBeVisible()
  // Cancelling leaves the account as it is, so the next attempt asks the same question again.
  await page.getByRole('button', { name: en.cancel }).tap()
  await deviceButton(page).tap()
  await page.getByRole('button', { name: en.unregister_and_login_title }).tap()
  await expect(page.getByText(en.account_restored_title)).toBeVisible()
  await expect(screen(page, '/main')).toBeVisible()
})

test('who logs out after a deletion whose reply was lost is asked at the next login, though it was carried out late', async ({
  page,
  backend,
}) => {
  // Set here without openAs, because this test starts signed in on another page. After the logout
  // the device id leads back to the same account.
  await page.addInitScript((id) => localStorage.setItem('secure.device_id_key', id), backend.account)
  await backend.signIn()
  await page.goto('/#/profile_setting')
  const dialog = page.getByRole('dialog')
  await page.getByRole('button', { name: en.profile_account_cancellation }).tap()
  // Keyboards put a space behind a word that they suggest.
  await dialog.getByRole('textbox').fill('Wanderer ')
  // Both attempts break off.
  for (const _attempt of [1, 2]) {
    // The back end acts after 9500 ms, but the phone loses the connection after 100. For the app
    // both attempts have failed, though the deletion is still to come.
    await backend.next({ on: '/v1/account/:nickname', delay: 9500 })
    await loseReply(page, /v1\/account/, 100)
  }
  await dialog.getByRole('button', { name: en.confirm_deletion_title }).tap()
  await expect(page.getByText(en.connect_error)).toBeVisible()
  await dialog.getByRole('button', { name: en.cancel }).tap()
  await page.getByRole('button', { name: en.profile_logout }).tap()
  await dialog.getByRole('button', { name: en.profile_logout }).tap()
  await page.getByRole('checkbox').tap()
  await deviceButton(page).tap()
  // The question shows that the login has found the deletion that the phone believed to have
  // failed.
  await expect(page.getByText(en.account_status_title)).toBeVisible()
})

test('whatever keeps somebody out is told, and the next attempt works', async ({ page, backend }) => {
  const account = `${backend.account}-regular`
  // No reply stands for a broken connection. The message of the fourth reply is shown as it came,
  // while "Blocked" in the second gives way to the app's own text.
  const failures: [reply: object | undefined, text: string][] = [
    [undefined, en.connect_error],
    [{ code: 3003, msg: 'Blocked' }, en.account_blocked_notice],
    [{ code: 8402 }, en.login_expired_notice],
    [{ code: 1001, msg: 'Signing in is closed tonight' }, 'Signing in is closed tonight'],
    [{ code: 8200, data: null }, en.unknown_error],
  ]
  let next: object | undefined
  // The handler reads next at the time of the request, so the loop changes the outcome by setting
  // the variable before each tap.
  await page.route('**/v1/login', (route) => (next ? route.fulfill({ json: next }) : route.abort()))
  await openAs(page, account)
  await page.getByRole('checkbox').tap()
  for (const [reply, text] of failures) {
    next = reply
    await deviceButton(page).tap()
    await expect(page.getByText(text)).toBeVisible()
  }
  // From here the login reaches the back end, on the same page that has seen all the failures.
  await page.unroute('**/v1/login')
  await deviceButton(page).tap()
  await expect(screen(page, '/main')).toBeVisible()
})

test('the log that is sent to the support tells of the failure, but not how to sign in as its user', async ({ page, backend }) => {
  await page.route('**/v1/login', (route) => route.abort())
  await signInAs(page, backend.account)
  await expect(page.getByText(en.connect_error)).toBeVisible()
  // The right mouse button does the same as a long press.
  await page.getByRole('heading', { name: en.login_subtitle }).click({ button: 'right' })
  // Waiting starts before the tap, or the download could begin unnoticed.
  const saved = page.waitForEvent('download')
  await page.getByRole('button', { name: en.confirm }).tap()
  // path() waits until the download is complete, so the log is read whole.
  const log = await readFile(await (await saved).path(), 'utf8')
  expect(log).toContain('/v1/login')
  // The account's name is the device id here, and whoever has that id can sign in with it.
  expect(log).not.toContain(backend.account)
})

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 360, height: 640 } })

  test('the keyboard leaves the code in view', async ({ page, backend }) => {
    await signInAs(page, backend.account)
    const code = page.getByRole('textbox', { name: en.login_invitation_title })
    await code.tap()
    // The field is measured after the screen has stopped moving, not on its way.
    await screenAtRest(page)
    // A ratio of 1 asks for the whole field, not just an edge of it.
    await expect(code).toBeInViewport({ ratio: 1 })
  })
})

test.describe('the start', () => {
  // Turns the logo on for this group of tests.
  test.use({ startLogo: true })

  test('shows the logo once, over a home that is already there', async ({ page, backend }) => {
    const loaded: string[] = []
    // Listens before the page is opened, so that the list holds the requests from the very first.
    page.on('request', (request) => loaded.push(request.url()))
    await backend.signIn()
    await page.goto('/')
    const logo = page.locator('[data-start-logo]')
    await expect(logo).toBeVisible()
    // Attached is enough here, as the logo still lies over the home screen.
    await expect(screen(page, '/main')).toBeAttached()
    await expect(logo).toBeHidden()
    // Someone who is signed in must not have to load the parts for the login.
    expect(loaded.filter((address) => /LoginPage|LoginController|login_bg|UserInfo/.test(address))).toEqual([])
  })
})
