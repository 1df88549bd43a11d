import type { Page } from '@playwright/test'
import { en } from '../src/i18n/tables/en.ts'
import { expect, hold, test } from './app.ts'

const bubble = (page: Page, text: string) => page.locator('li [dir=auto]').filter({ hasText: text })
/** The text that a screen reader was told to read, apart from the page itself. */
const told = (page: Page, text: string) => page.getByRole('status').getByRole('paragraph').filter({ hasText: text })

async function press(page: Page, name: string) {
  await page.getByRole('button', { name, exact: true }).focus()
  await page.keyboard.press('Enter')
}

test('a chat is found, led and left by keyboard, and its replies are heard once', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/')
  await press(page, en.tab_discover_title)
  await page.getByRole('tab', { name: en.entity_name, exact: true }).focus()
  await page.keyboard.press('Enter')
  await press(page, 'Hana Mizusawa')

  const chat = page.getByRole('group', { name: /^Hana Mizusawa/ })
  await expect(chat).toBeFocused()
  await expect(page.locator('li [dir=auto]').last()).toBeVisible()
  await expect(page.getByRole('status').getByRole('paragraph')).toHaveCount(0)
  const input = page.getByRole('textbox')
  await input.focus()
  await page.keyboard.type('Hello')
  await page.keyboard.press('Tab')
  await backend.next({ on: 'message', data: 'Good evening.', delay: 50 })
  await page.keyboard.press('Enter')
  await expect(input).toBeFocused()
  await expect(bubble(page, 'Good evening.')).toBeVisible()
  await expect(told(page, 'Good evening.')).toHaveCount(1)

  await press(page, en.back)
  await expect(page.getByRole('button', { name: 'Hana Mizusawa' })).toBeFocused()
})

test('a page that a link opens is called after what the back end tells of it, however late', async ({ page, backend }) => {
  await backend.signIn()
  const tell = await hold(page, /ai\/role\/hana/)
  await page.goto('/#/character-chat?id=hana')
  await expect(page.locator('[data-route="/character-chat"]')).toHaveAttribute('data-phase', 'open')
  tell()
  await expect(page.getByRole('group', { name: /^Hana Mizusawa/ })).toBeVisible()
})

test('replies that follow each other closely are read out once each', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/character-chat?id=hana')
  await expect(page.locator('li [dir=auto]').last()).toBeVisible()
  // A screen reader reads what is added, and what changes.
  await page
    .getByRole('status')
    .last()
    .evaluate((region) => {
      const heard: string[] = []
      new MutationObserver((changes) => {
        for (const { addedNodes, target, type } of changes)
          heard.push(...(type === 'characterData' ? [target] : [...addedNodes]).map(({ textContent }) => textContent ?? ''))
      }).observe(region, { childList: true, characterData: true, subtree: true })
      Object.assign(window, { heard })
    })
  const replies = ['Good evening.', 'The kettle is on.']
  for (const reply of replies) {
    await backend.next({ on: 'message', data: reply, delay: 50 })
    await page.getByRole('textbox').fill('Hello')
    await press(page, 'Send')
    await expect(bubble(page, reply)).toBeVisible()
    await expect(told(page, reply)).toHaveCount(1)
  }
  await expect(page.getByRole('status').getByRole('paragraph')).toHaveCount(0, { timeout: 10_000 })
  const heard = await page.evaluate(() => (window as unknown as { heard: string[] }).heard)
  expect(heard.filter((text) => replies.includes(text))).toEqual(replies)
})

test('a first world can be chosen with a screen reader', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/world-preference')
  await press(page, 'The Last Lighthouse')
  const worlds = page.locator('[aria-roledescription=carousel] :not([inert]) > article')
  await expect(worlds).toHaveText([/^The Last Lighthouse/])
  await press(page, en.choose_world_next)
  await expect(told(page, 'Carnival of Borrowed Faces')).toHaveCount(1)
  await expect(worlds).toHaveText([/^Carnival of Borrowed Faces/])
})

test('a story is heard when all parts of a turn are told', async ({ page, backend }) => {
  test.slow()
  await backend.signIn()
  await page.goto('/#/world-book-dnd-chat?id=dragon-over-harrowmere&mode=DND')
  await expect(page.locator('li [dir=auto]').first()).toBeVisible({ timeout: 40_000 })
  await expect(told(page, 'The mayor presses a white flag')).toHaveCount(1, { timeout: 40_000 })
  await press(page, 'I ask whoever is nearest.')
  await expect(page.getByRole('textbox')).toBeFocused()
})

test('the moves of an investigation follow each other by keyboard', async ({ page, backend }) => {
  test.slow()
  await backend.signIn()
  await page.goto('/#/world-book-coc-chat?id=carnival-of-borrowed-faces&mode=COC')
  await expect(told(page, 'The ticket girl looks at you')).toHaveCount(1, { timeout: 40_000 })
  const onward = page.getByRole('button', { name: en.continue, exact: true })
  await press(page, en.continue)
  await expect(page.getByRole('dialog', { name: 'What do you do?' })).toBeFocused()
  await press(page, 'I look at the floor.')
  await expect(told(page, 'Two sets of footprints lead here.')).toHaveCount(1, { timeout: 20_000 })
  await expect(onward).toBeFocused()
})

test('the button that lets the AI write a text keeps the focus', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/creation-character-v2')
  const write = page.getByRole('button', { name: en.ai_write }).first()
  await write.focus()
  await page.keyboard.press('Enter')
  await expect(page.getByRole('textbox', { name: 'Name', exact: true })).not.toHaveValue('')
  await expect(write).toBeFocused()
})

test('after a field is emptied by key, the focus stays in it', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/search')
  const search = page.getByRole('textbox')
  await search.fill('Hana')
  await press(page, en.clear)
  await expect(search).toHaveValue('')
  await expect(search).toBeFocused()
})

test('the feed can be turned by keys, and nothing slides with reduced motion', async ({ page, backend }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await backend.signIn()
  await page.goto('/')
  const next = page.getByRole('button', { name: en.browse_next })
  await expect(next).toBeEnabled()
  const name = () => page.locator('article:not([inert]) h2').textContent()
  const first = await name()
  await page.keyboard.press('ArrowRight')
  await expect.poll(name).not.toBe(first)
  await press(page, en.browse_previous)
  await expect.poll(name).toBe(first)

  await page.evaluate(() => {
    const { animate } = Element.prototype
    Element.prototype.animate = function (frames, timing) {
      const motion = animate.call(this, frames, timing)
      const { duration } = motion.effect?.getComputedTiming() ?? {}
      if (duration && JSON.stringify(frames).includes('transform')) document.body.dataset.slid = JSON.stringify(frames)
      return motion
    }
  })
  await press(page, en.share_title)
  await expect(page.locator('[data-route="/share"]')).toHaveAttribute('data-phase', 'open')
  await expect(page.locator('body')).not.toHaveAttribute('data-slid')
})

test('a chat opens at its newest message, also with reduced motion', async ({ page, backend }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await backend.signIn()
  await page.goto('/#/character-chat?id=hana')
  const list = page.getByRole('list').filter({ has: page.getByText('My sister says') })
  await expect(list.getByRole('listitem').last()).toBeInViewport()
})
