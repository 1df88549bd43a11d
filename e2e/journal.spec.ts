import type { Page } from '@playwright/test'
import { type Backend, expect, hold, test } from './app.ts'

test.beforeEach(() => test.slow())

const route = (page: Page, name: string) => page.locator(`[data-route="/${name}"]`)

async function openStory(page: Page, backend: Backend) {
  await backend.signIn()
  await page.goto('/#/world-book-coc-chat?id=the-last-lighthouse&mode=COC')
  const story = route(page, 'world-book-coc-chat')
  await expect(story.getByText('Nothing happens, very close to your ear.').last()).toBeVisible({ timeout: 40_000 })
  return story
}

test('the journal: a map is paid for once, also when the journal is closed meanwhile', async ({ page, backend }) => {
  const story = await openStory(page, backend)
  const journal = route(page, 'world-book-coc-chapter-map')
  const sheet = route(page, 'coc-world-book-chapter-map-generate')
  const close = async () => {
    await journal.getByRole('button', { name: 'Back', exact: true }).click()
    await expect(journal).toHaveCount(0)
  }
  let payments = 0
  page.on('request', (request) => {
    if (request.url().includes('/unlock-map/')) payments++
  })

  await story.getByRole('button', { name: 'Journal' }).click()
  await expect(journal.getByRole('img', { name: 'Still hidden' })).toHaveCount(3)
  await journal.getByRole('button', { name: 'Restore Location View' }).click()
  await backend.next({ on: '/v1/coc/chapter/unlock-map/:id', code: 1030 })
  await sheet.getByRole('button', { name: 'Unlock Vision' }).click()
  await expect(page.getByText('Insufficient Image Sheets')).toBeVisible()
  const draw = await hold(page, /unlock-map/)
  // Without a pause, it would count as the second of two quick taps.
  await page.waitForTimeout(400)
  await sheet.getByRole('button', { name: 'Unlock Vision' }).dblclick()
  await expect(journal.getByText('Imprinting...')).toBeVisible()
  await close()
  await story.getByRole('button', { name: 'Journal' }).click()
  await expect(journal.getByText('Imprinting...')).toBeVisible()
  draw()
  await expect(journal.getByText('I move the fortieth can.')).toBeVisible({ timeout: 10_000 })
  await expect(page.getByText('Background Updated')).toBeVisible()
  expect(payments).toBe(2)

  await journal.getByRole('button', { name: 'Location View', exact: true }).click()
  await expect(page.getByRole('button', { name: 'Download' })).toBeVisible()
  await page.keyboard.press('Escape')
  await close()
})

test('the story goes on behind its pages; its record is read from either end', async ({ page, backend }) => {
  const story = await openStory(page, backend)
  await story.getByRole('button', { name: 'Continue', exact: true }).click()
  await page.getByRole('dialog').getByRole('textbox').fill('I open my umbrella')
  await page.keyboard.press('Enter')
  await story.getByRole('button', { name: 'Found clue: The delivery book' }).click()
  const clues = route(page, 'world-book-coc-play-clues')
  await expect(clues.getByText('It is signed for in your handwriting')).toBeVisible()
  await expect(story.getByText('You open your umbrella.')).toBeVisible({ timeout: 20_000 })
  await page.keyboard.press('Escape')
  await expect(clues).toHaveCount(0)

  await story.getByRole('button', { name: 'Menu', exact: true }).click()
  await story.getByRole('button', { name: 'History' }).click()
  const record = route(page, 'world-book-message-record')
  await expect(record.getByText('You open your umbrella.')).toBeVisible()
  await record.getByRole('button', { name: 'Latest' }).click()
  await page.getByRole('menuitemradio', { name: 'Oldest' }).click()
  await expect(record.getByText('You open your umbrella.')).toHaveCount(0)
  await expect(record.locator('li [dir=auto]').first()).toBeInViewport()
})
