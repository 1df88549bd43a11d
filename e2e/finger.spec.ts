import type { Page } from '@playwright/test'
import { en } from '../src/i18n/tables/en.ts'
import { expect, test } from './app.ts'
import { fingerOn, type Point, tellMisses, touchLikeIPhone } from './finger.ts'

test.beforeEach(async ({ backend }) => backend.signIn())

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const isChosen = (page: Page, name: string) => expect(tab(page, name)).toHaveAttribute('aria-selected', 'true')

const slips: readonly Point[] = [
  [0.3, 0.5],
  [1.5, 1],
  [0.5, 3],
  [1, 6],
  [1, 9],
]

test('a tap counts although the finger slips: on a form, a tile, a banner and a button of a sheet', async ({ page }) => {
  await page.goto('/?form#/creation-character-v2')
  const gender = page.getByRole('radio').last()
  await touchLikeIPhone(gender, ...slips)
  await expect(gender).toBeChecked()
  const name = page.getByRole('textbox', { name: 'Name', exact: true })
  await touchLikeIPhone(name, ...slips)
  await expect(name).toBeFocused()

  await page.goto('/#/discovery')
  const tile = page.getByRole('tabpanel').getByRole('button', { name: 'The Dragon over Harrowmere' }).first()
  await expect(tile).toBeVisible()
  await touchLikeIPhone(tile, ...slips)
  await expect(page.locator('[data-route="/world-book-detail"][data-phase=open]')).toBeVisible()

  await page.goto('/')
  await page.getByRole('navigation').getByRole('button', { name: en.tab_profile_title }).tap()
  const banner = page.locator('[aria-roledescription=carousel]').getByRole('button').first()
  await expect(banner).toBeVisible()
  await touchLikeIPhone(banner, [-0.5, 0.2], [-2, 0.5], [-9, 1])
  await expect(page.locator('[data-route]')).toHaveCount(2)

  await page.goto('/?again#/kit')
  await page.getByRole('button', { name: 'Overlays', exact: true }).tap()
  await page.getByRole('button', { name: 'Actions', exact: true }).tap()
  const sheet = page.getByRole('dialog')
  await expect(page.locator('[data-route]').last()).toHaveAttribute('data-phase', 'open')
  await touchLikeIPhone(sheet.getByRole('button').last(), ...slips)
  await expect(sheet).toHaveCount(0)
})

test('a list is pulled down though the finger sets out sideways', async ({ page }) => {
  await page.goto('/#/kit')
  await page.getByRole('button', { name: 'Lists', exact: true }).tap()
  const list = page.getByRole('region', { name: 'Pages', exact: true }).locator('[aria-busy]')
  await touchLikeIPhone(list, [1, 0], [1.5, 2], [2, 30], [2, 120], [2, 180])
  await expect(list).toHaveAttribute('aria-busy', 'true')
})

test('pages follow a finger without a jump, and turn', { tag: '@olderPhones' }, async ({ page }) => {
  await page.goto('/#/discovery')
  await expect(page.getByRole('tabpanel').getByRole('button').first()).toBeVisible()
  const finger = await fingerOn(page)
  const follow = () =>
    page.evaluate(() => {
      const places: number[] = []
      const tell = ({ target }: Event) =>
        (target as Element).querySelector(':scope > [role=tabpanel]') && places.push((target as Element).scrollLeft)
      document.addEventListener('scroll', tell, true)
      Object.assign(window, { places })
    })
  const wayBack = () =>
    page.evaluate(() => {
      const { places } = window as unknown as { places: number[] }
      return Math.max(...places.map((place, index) => (places[index - 1] ?? 0) - place))
    })
  for (const category of ['Horror', 'Quest']) {
    await follow()
    await finger.swipe([330, 600], [60, 600])
    await isChosen(page, category)
    await page.waitForTimeout(500)
    expect(await wayBack()).toBeLessThan(5)
  }
})

test('a swipe turns the page wherever it begins', { tag: '@olderPhones' }, async ({ page }) => {
  const finger = await fingerOn(page)
  await page.goto('/#/creation-center-entrance')
  await expect(page.getByRole('heading', { name: en.creation_center_album })).toBeVisible()
  await finger.swipe([330, 300], [60, 300])
  await isChosen(page, en.creation_center_play_card_title)

  await page.goto('/')
  const name = page.locator('article:not([inert]) h2')
  const chips = page.locator('article:not([inert])').getByRole('list', { name: en.browse_labels })
  await expect(chips).toBeVisible({ timeout: 15_000 })
  await chips.evaluate((row) => {
    for (const chip of [...row.children].slice(1)) chip.setAttribute('hidden', '')
  })
  const { y = 0, height = 0 } = (await chips.boundingBox()) ?? {}
  const before = await name.textContent()
  await finger.swipe([330, y + height / 2], [60, y + height / 2])
  await expect(name).not.toHaveText(before ?? '')
})

test('a tap on a toast reaches the page below, and the toast disappears', async ({ page }) => {
  await page.goto('/#/kit')
  await page.getByRole('button', { name: 'Feedback', exact: true }).tap()
  await page.getByRole('button', { name: 'Short', exact: true }).tap()
  const message = page.getByText('Copied successfully')
  const { x = 0, y = 0, width = 0, height = 0 } = (await message.boundingBox()) ?? {}
  const middle: Point = [x + width / 2, y + height / 2]
  await page.getByRole('button', { name: 'Long', exact: true }).evaluate((button: HTMLElement, [left, top]) => {
    const box = button.getBoundingClientRect()
    button.style.transform = `translate(${left - box.left - box.width / 2}px, ${top - box.top - box.height / 2}px)`
  }, middle)
  await page.touchscreen.tap(...middle)
  await expect(page.getByText('needs a quieter network')).toBeVisible()
  await expect(message).toHaveCount(0)
})

test('flows tell when a button moves away under the finger', async ({ context }) => {
  const page = await context.newPage()
  await page.addInitScript(tellMisses)
  await page.goto('/#/kit')
  const button = page.getByRole('button', { name: 'Inputs', exact: true })
  await expect(button).toBeVisible()
  // The row above comes to its place.
  await page.evaluate(() => addEventListener('pointerdown', () => document.body.style.setProperty('transform', 'translateY(33px)')))
  const miss = page.waitForEvent('pageerror')
  await button.tap()
  expect((await miss).message).toContain('A tap on "Inputs" has reached')
})
