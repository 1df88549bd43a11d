import type { Page } from '@playwright/test'
import { en } from '../src/i18n/tables/en.ts'
import { type Backend, expect, test } from './app.ts'

test.beforeEach(() => test.slow())

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
async function open(page: Page, backend: Backend, route: string) {
  await backend.signIn()
  await page.goto(`/#${route}`)
  // The app's start may take its time.
  await page.locator('h1').waitFor()
}
async function saveAdventurer(page: Page, skill: string, save = en.save) {
  const sheet = page.getByRole('dialog')
  await sheet.getByRole('button', { name: en.user_character_card_property_random }).tap()
  await sheet.getByRole('checkbox', { name: skill }).tap()
  await sheet.getByRole('button', { name: save, exact: true }).tap()
  await expect(sheet).toBeHidden()
}

test('a user without an adventurer is asked to create one, which can then be changed once a month', async ({ page, backend }) => {
  // The sheet has its buttons in reach on the smallest phone, too.
  await page.setViewportSize({ width: 320, height: 568 })
  await open(page, backend, '/user-character-card')
  await expect(page.getByRole('heading', { name: 'Edda Lindqvist' })).toBeVisible()
  await page.getByRole('tab', { name: en.adventurer_sheets_title }).tap()
  await saveAdventurer(page, 'Insight')
  const skills = page.getByRole('listitem')
  await expect(skills).toHaveText(['Insight'])
  await button(page, 'Edit').tap()
  await saveAdventurer(page, 'Stealth')
  await expect(skills).toHaveText(['Insight', 'Stealth'])
  await button(page, 'Edit').tap()
  await saveAdventurer(page, 'Escape')
  await expect(page.getByText(en.user_character_card_edit_time_limit_notice)).toBeVisible()
  await expect(skills).toHaveText(['Insight', 'Stealth'])
})

test('one card of each kind is made in the creation center', async ({ page, backend }) => {
  await open(page, backend, '/creation-center-player-card')
  const done = page.getByText('Creation Complete!')
  await expect(done).toHaveCount(1)
  await page.getByRole('button', { name: en.creation_center_player_card_dnd_title }).tap()
  await saveAdventurer(page, 'Insight', en.user_character_card_save)
  await expect(done).toHaveCount(2)
  await button(page, 'Character Sheets').tap()
  await expect(page.getByRole('heading', { name: en.my_characters_title })).toBeVisible()
})
