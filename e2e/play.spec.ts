import type { Page } from '@playwright/test'
import { type Backend, expect, loseReply, test } from './app.ts'

test.beforeEach(() => test.slow())

const investigation = 'carnival-of-borrowed-faces'
const quest = 'dragon-over-harrowmere'

async function openPlay(page: Page, backend: Backend, mode: 'coc' | 'dnd', id: string) {
  await backend.signIn()
  await page.goto(`/#/world-book-${mode}-chat?id=${id}&mode=${mode.toUpperCase()}`)
}
const line = (page: Page, text: string) => page.locator('li [dir=auto]').filter({ hasText: text })
/** Visible when the story has been told and the player may make a move. */
const goOn = (page: Page) => page.getByRole('button', { name: 'Continue', exact: true })
const panel = (page: Page) => page.getByRole('dialog')

test('an investigation: offers, own words, dice, the next chapter', async ({ page, backend }) => {
  await openPlay(page, backend, 'coc', investigation)
  await expect(line(page, 'The ticket girl looks at you')).toBeVisible({ timeout: 40_000 })
  await expect(page.getByText('Admission: One Smile')).toBeVisible()

  const move = async (choose: () => Promise<void>) => {
    await expect(async () => {
      // The first tap may only show the rest of the text.
      await goOn(page).click()
      await expect(panel(page)).toBeVisible({ timeout: 700 })
    }).toPass()
    await choose()
    await expect(panel(page)).toBeHidden()
  }
  await move(async () => {
    await panel(page).getByRole('textbox').fill('I open my umbrella')
    await page.keyboard.press('Enter')
  })
  await expect(line(page, 'You open your umbrella.')).toBeVisible()
  await move(() => panel(page).getByRole('button', { name: 'I look at the floor.' }).click())
  await expect(line(page, 'Two sets of footprints lead here.')).toBeVisible()
  await move(() => panel(page).getByRole('button', { name: 'I go through my own pockets.' }).click())
  await page.evaluate(() => {
    Math.random = () => 0.11
  })
  await move(async () => {
    // The panel moves when the keyboard closes.
    await panel(page).getByRole('textbox').fill('Perhaps I should')
    await panel(page).getByRole('button', { name: 'Roll the Dice' }).click()
  })
  await expect(line(page, '🎲 12')).toBeVisible()
  await expect(line(page, 'There is a letter')).toBeVisible({ timeout: 10_000 })
  const done = page.getByRole('dialog').filter({ hasText: 'Chapter Complete!' })
  await expect(done).toBeVisible({ timeout: 20_000 })
  await done.getByRole('button', { name: 'Next Chapter' }).click()
  await expect(page.getByText('The Hall of Other People')).toBeVisible()
  await expect(line(page, 'Something has changed')).toBeVisible({ timeout: 40_000 })

  // Only the chapter that was just entered is reset, not the one before.
  await expect(goOn(page)).toBeVisible({ timeout: 20_000 })
  await backend.next({ on: 'DELETE /v1/chat/reset/chapter', delay: 1000 })
  await loseReply(page, /reset\/chapter/, 300)
  await page.getByRole('button', { name: 'Menu', exact: true }).click()
  await page.getByRole('button', { name: 'Ch. Reset' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Reset', exact: true }).click()
  await expect(line(page, 'Something has changed')).toHaveCount(0)
  await expect(line(page, 'Something has changed')).toBeVisible({ timeout: 40_000 })
  const story = await backend.read(`/v1/chat/context/world/list?worldBookId=${investigation}&limitNum=100`)
  expect(JSON.stringify(story)).toContain('There is a letter')
})

test('a quest: typed deeds, offers and dice; a lost connection loses nothing', async ({ page, backend }) => {
  await openPlay(page, backend, 'dnd', quest)
  await expect(line(page, 'The mayor presses a white flag')).toBeVisible({ timeout: 40_000 })
  const dice = page.getByRole('button', { name: 'Roll the Dice' })
  await expect(dice).toBeEnabled({ timeout: 20_000 })
  await dice.click()
  await expect(line(page, 'What do you do?')).toHaveCount(0)
  await expect(page.getByText(/^🎲 \d+$/)).toBeVisible()

  const input = page.getByRole('textbox')
  const send = page.getByRole('button', { name: 'Send', exact: true })
  await input.fill('I attack the hat')
  await page.getByText(/^🎲 \d+$/).tap()
  await expect(input).not.toBeFocused()
  await expect(send).toBeEnabled({ timeout: 20_000 })
  await backend.next({ on: 'world_book_message', broken: true })
  await send.click()
  const again = page.getByRole('button', { name: 'Not sent. Tap to try again' })
  await expect(again).toBeVisible({ timeout: 20_000 })
  await again.click()
  await expect(line(page, 'You attack the hat.')).toBeVisible()
  await expect(line(page, 'I attack the hat')).toHaveCount(1)
})

test('a move without an answer is made again, once, though the app ends while it is taken back', async ({ page, backend }) => {
  await openPlay(page, backend, 'dnd', quest)
  await expect(line(page, 'The mayor presses a white flag')).toBeVisible({ timeout: 40_000 })
  const send = page.getByRole('button', { name: 'Send', exact: true })
  await page.getByRole('textbox').fill('I attack the hat')
  await expect(send).toBeEnabled({ timeout: 20_000 })
  await backend.next({ on: 'world_book_message', delay: 600_000 })
  await send.click()
  const moves = async () => {
    const told = await backend.read(`/v1/chat/context/world/list?worldBookId=${quest}&limitNum=10`)
    return told.filter(({ content }: { content: string }) => content.includes('I attack the hat')).length
  }
  await expect.poll(moves).toBe(1)

  // Much later, nobody waits for the answer any more.
  await page.clock.setFixedTime(Date.now() + 200_000)
  await page.reload()
  const again = page.getByRole('button', { name: 'Try again', exact: true })
  await page.route(/chat\/record/, async (route) => void (await route.fetch()), { times: 1 })
  await again.click()
  await expect.poll(moves).toBe(0)
  await page.reload()
  await expect(line(page, 'I attack the hat')).toHaveCount(1)
  await page.getByRole('button', { name: 'Not sent. Tap to try again' }).click()
  await expect(line(page, 'You attack the hat.')).toBeVisible()
  await expect(line(page, 'I attack the hat')).toHaveCount(1)
  expect(await moves()).toBe(1)
})

test('an adventure that is reset while the connection breaks opens again, once, and half a text stays', async ({ page, backend }) => {
  await openPlay(page, backend, 'dnd', quest)
  const opening = line(page, 'The mayor presses a white flag')
  await expect(opening).toBeVisible({ timeout: 40_000 })
  await expect(page.getByRole('button', { name: 'Roll the Dice' })).toBeEnabled({ timeout: 20_000 })
  await page.getByRole('textbox').fill('I wave the')
  await backend.next({ on: `DELETE /v1/world/conversation/${quest}`, delay: 2500 })
  await loseReply(page, /world\/conversation/, 300)
  await page.getByRole('button', { name: 'More', exact: true }).click()
  await page.getByRole('button', { name: 'Reset Chat', exact: true }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Reset', exact: true }).click()
  await expect(opening).toHaveCount(0)
  await expect(opening).toHaveCount(1, { timeout: 20_000 })
  await expect(page.getByRole('textbox')).toHaveValue('I wave the')
  expect(await backend.read(`/v1/chat/context/world/list?worldBookId=${quest}&limitNum=10`)).toHaveLength(2)
})

test('a reply that is no JSON is not shown, and a refused move can be changed', async ({ page, backend }) => {
  await openPlay(page, backend, 'dnd', quest)
  await backend.next({ on: 'world_book_message', data: 'The dragon has a cold.' })
  await expect(line(page, '(Unsupported Message)')).toBeVisible({ timeout: 40_000 })
  await backend.next({ on: 'world_book_message', code: 3022 })
  await page.getByRole('textbox').fill('Bless you')
  await page.getByRole('button', { name: 'Send', exact: true }).click()
  await expect(page.getByText('The story lost its thread. Please try again')).toBeVisible()
  await expect(page.getByRole('textbox')).toHaveValue('Bless you')
})
