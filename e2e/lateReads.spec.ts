import type { Page } from '@playwright/test'
import { expect, test } from './app.ts'
import { closeKeyboard } from './softKeyboard.ts'

// The service reads from copies that are a moment behind what was just written. What the user has just done stays done.

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).and(page.locator(':not([inert] *)'))
const inDialog = (page: Page, name: string) => page.getByRole('dialog').last().getByRole('button', { name, exact: true })
test.beforeEach(({ backend }) => backend.readLate(1900))

test('a folder that was just renamed, hidden and moved is all of that', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/group_management?source_key=AI_ROLE&role_type_key=NORMAL')
  await button(page, 'More actions: Night shift').tap()
  await inDialog(page, 'Rename').tap()
  await page.getByRole('textbox').fill('Trams')
  await inDialog(page, 'Confirm').tap()
  await button(page, 'More actions: Trams').tap()
  await inDialog(page, 'Make Private').tap()
  await inDialog(page, 'Make Private').tap()
  await expect(page.getByText('Now private')).toBeVisible()
  await button(page, 'Manage').tap()
  await page.getByRole('button', { name: /^Move: Trams/ }).focus()
  await page.keyboard.press('ArrowDown')
  const stored = async () =>
    (await backend.read('/v1/group/list?source=AI_ROLE&roleType=NORMAL')).map(({ groupName = '', visible = '' }) => [groupName, visible])
  await expect.poll(stored).toEqual([
    ['潮', 'NO'],
    ['Trams', 'NO'],
  ])
  await expect(page.getByRole('checkbox').first()).toHaveAccessibleName('潮')
  await expect(page.getByRole('checkbox').nth(1)).toHaveAccessibleName('Trams')
})

test('whoever makes their first investigator plays as them at once', async ({ page, backend }) => {
  test.slow()
  const device = { account: backend.account, accType: 'DEVICE', platform: 'web', country: 'US', channel: 'UNKNOWN' }
  await page.request.post('/v1/login', { data: device })
  await backend.next({ on: 'GET /v1/photo/paper/check', data: true })
  await backend.signIn()
  await page.goto('/#/world-book-detail?id=carnival-of-borrowed-faces')
  await button(page, 'Open WorldBook').tap()
  await inDialog(page, 'Create Investigator').tap()
  const next = async (step: string) => {
    await button(page, 'Next').tap()
    await expect(page.locator('h1:not([inert] *)')).toHaveText(step)
  }
  await button(page, 'Roll (3/3)').tap()
  await next('Step 2: Define Your Fate')
  await next('Step 3: Profession & Skills')
  await page.getByRole('textbox', { name: 'Enter Profession' }).fill('Night nurse')
  await button(page, 'Confirm').tap()
  await page.getByRole('checkbox', { name: 'Medicine' }).tap()
  await next('Step 4: Assign Skill Points')
  await button(page, 'Auto-Balance').tap()
  await next('Step 5: Character Profile')
  const portrait = { name: 'me.png', mimeType: 'image/png', buffer: await page.screenshot() }
  await button(page, 'Character Portrait').tap()
  const chooser = page.waitForEvent('filechooser')
  await button(page, 'Album').tap()
  await (await chooser).setFiles(portrait)
  await button(page, 'Complete').tap()
  await page.getByRole('textbox', { name: 'Enter name' }).fill('Marta')
  await page.getByRole('radio', { name: 'Female' }).tap()
  await page.getByRole('textbox', { name: 'Enter age' }).fill('31')
  await closeKeyboard(page)
  await next('Step 6: Build & Items')
  await page.getByRole('textbox', { name: 'Enter Item Name' }).fill('Brass lantern')
  await closeKeyboard(page)
  await next('Step 7: Final Review')
  await button(page, 'Create').tap()
  await inDialog(page, 'Confirm').tap()
  await expect(page.getByText('Marta')).toBeVisible()
  // What they carry is part of the story.
  await expect(button(page, 'Continue')).toBeVisible()
  await button(page, 'Item').tap()
  await expect(page.getByRole('heading', { name: 'Brass lantern' })).toBeVisible()
})
