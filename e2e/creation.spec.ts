/*
 * Drives the creation pages in a browser, by taps, keys and visible text, against a backend that
 * the tests can steer. A test signs in, opens a hash route and acts; a reply that should fail or
 * lag is arranged before the tap that needs it. Whether something was kept is checked by looking
 * again: after a reload, on the backend or in a reopened editor. Locators are looked up afresh at
 * each use, so one constant can follow a field from page to page.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './app.ts'

/**
 * The second locator drops buttons inside an inert ancestor, so a covered page with a button of
 * the same name does not make the match ambiguous. With a regular expression, exact has no effect.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).and(page.locator(':not([inert] *)'))
const inDialog = (page: Page, name: string) => page.getByRole('dialog').last().getByRole('button', { name, exact: true })

test('the creation center shows the newest pictures, and marks player cards as new until they are seen', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/creation-center-entrance')
  const keepsakes = page.getByRole('heading', { name: /^My Keepsakes/ })
  await expect(keepsakes).toHaveText('My Keepsakes (14/30)')
  // The service has taken one of them down.
  await page.getByRole('button', { name: /^Content Disabled/ }).tap()
  await page.getByRole('dialog').getByRole('button').tap()
  await expect(keepsakes).toHaveText('My Keepsakes (13/30)')

  const cards = page.getByRole('tab', { name: /^Character Sheet/ })
  await expect(cards).toHaveText('Character SheetNEW')
  await cards.tap()
  await expect(cards).toHaveText('Character Sheet')
  // A reload discards what the page holds in memory, so the missing NEW proves that the mark was
  // stored.
  await page.reload()
  await expect(cards).toHaveText('Character Sheet')
})

test('folders are put in order with a finger or the keyboard, and stay so', async ({ page, backend }) => {
  // The new one, too, of which reads do not know yet.
  await backend.readLate(1900)
  await backend.signIn()
  await page.goto('/#/group_management?source_key=AI_ROLE&role_type_key=NORMAL')
  await button(page, 'New Group').tap()
  await page.getByRole('textbox').fill('Trams')
  // A name that could not be saved is still there.
  await backend.next({ on: '/v1/group/create', code: 1001, msg: 'Not now' })
  await inDialog(page, 'Confirm').tap()
  await expect(page.getByText('Not now')).toBeVisible()
  // The name is not typed again: this second attempt can only succeed if the dialog stayed open
  // with its text after code 1001.
  await inDialog(page, 'Confirm').tap()
  await button(page, 'Manage').tap()

  const handles = page.getByRole('button', { name: /^Move/ })
  // Strips the lead and whatever follows the first comma and space, so "Move: Trams, ..." becomes
  // "Trams". The handles thus give the folder names in document order.
  const labels = () => handles.evaluateAll((all) => all.map(({ ariaLabel }) => ariaLabel?.replace(/^Move: |, .*/g, '')))
  const order = (...names: string[]) => expect.poll(labels).toEqual(names)
  await order('Night shift', '潮', 'Trams')
  const place = await handles.first().boundingBox()
  if (!place) throw new Error('No handle')
  await page.mouse.move(place.x + 20, place.y + 20)
  await page.mouse.down()
  // The finger goes down 150 pixels in all, in small steps, so that the page gets a series of move
  // events instead of one jump.
  await page.mouse.move(place.x + 20, place.y + 60, { steps: 4 })
  await page.mouse.move(place.x + 20, place.y + 170, { steps: 8 })
  await page.mouse.up()
  await order('潮', 'Trams', 'Night shift')
  await handles.nth(1).focus()
  await page.keyboard.press('ArrowUp')
  await order('Trams', '潮', 'Night shift')
  await expect(handles.first()).toBeFocused()

  const stored = async () => (await backend.read('/v1/group/list?source=AI_ROLE&roleType=NORMAL')).map(({ groupName = '' }) => groupName)
  // Reads lag by 1900 ms, so the order is polled. It must have arrived here before the reload,
  // which then shows the stored order.
  await expect.poll(stored).toEqual(['Trams', '潮', 'Night shift'])
  await page.reload()
  await button(page, 'Manage').tap()
  await order('Trams', '潮', 'Night shift')
})

test('the fields of a reply are defined, also those inside a group, and leaving asks before they are lost', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/creation-sandbox')
  const openEditor = () => button(page, /^Response Format/).tap()
  await openEditor()
  // Matches the field of whichever editor is not inert: first the group's, then that of its sub
  // field, and later the group's again.
  const name = page.getByPlaceholder('Enter field name').and(page.locator(':not([inert] *)'))
  const chooseType = async (type: string) => {
    await button(page, 'Field Type *').tap()
    await page.getByRole('radio', { name: type }).tap()
    await inDialog(page, 'Save').tap()
  }
  await name.fill('dialog')
  await expect(page.getByText('This name is reserved')).toBeVisible()
  await name.fill('Bag')
  await chooseType('Group')
  await expect(page.getByText('Its sub fields are not finished')).toBeVisible()
  await expect(button(page, 'Save')).toBeDisabled()

  await button(page, /Edit Sub Fields/).tap()
  await expect(page.getByRole('heading', { name: 'Sub Field 1' })).toBeVisible()
  await name.fill('Coins')
  await chooseType('Integer')
  await button(page, 'Save').tap()
  await expect(button(page, /^Coins/)).toBeVisible()
  await expect(button(page, 'Save')).toBeEnabled()

  // The group is not saved yet, so Close asks first. After the save below, the same button leads
  // straight back to the page with Publish.
  await button(page, 'Close').tap()
  await inDialog(page, 'Keep Editing').tap()
  await button(page, 'Save').tap()
  await openEditor()
  await expect(name).toHaveValue('Bag')
  await button(page, 'Close').tap()
  await expect(button(page, 'Publish')).toBeVisible()
})
