import type { Page } from '@playwright/test'
import { expect, test } from './app.ts'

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
