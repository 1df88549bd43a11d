/*
 * Opens the overlays of the `/kit` page and checks how they close, what they answer and where the
 * focus goes afterwards. The setup leaves each test on the 'Overlays' part with its buttons
 * visible. That page shows the outcome as "Answer: …", which `answer` waits for, so the tests see
 * what an overlay returned and not merely that it is gone. Closing without a choice shows up as
 * "Answer: undefined". Counting the dialogs tells whether one layer was closed or several.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, test } from './app.ts'
import { fingerOn } from './finger.ts'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const answer = (page: Page, text: string) => expect(page.getByText(`Answer: ${text}`)).toBeVisible()
const overlays = (page: Page) => page.getByRole('dialog')

test.beforeEach(async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/kit')
  await button(page, 'Overlays').tap()
  await expect(button(page, 'Two buttons')).toBeVisible()
})

test('a dialog answers once, however often its button is tapped', async ({ page }) => {
  await button(page, 'Two buttons').tap()
  const confirm = button(page, 'Confirm')
  // Both clicks happen in one go inside the page, so the dialog cannot close between them as it
  // could between two separate taps.
  await confirm.evaluate((element: HTMLElement) => {
    element.click()
    element.click()
  })
  await answer(page, 'confirm')
  await expect(overlays(page)).toHaveCount(0)
  // The buttons of the page are still there, so the second click has not closed anything beneath
  // the dialog.
  await expect(button(page, 'Two buttons')).toBeVisible()
})

test('the way back closes what lies on top, and nothing else', async ({ page }) => {
  await button(page, 'Edit a dialogue').tap()
  await page.getByRole('textbox').fill('Changed')
  await page.goBack()
  // The text was changed, so going back does not close the sheet but puts a question on top of it:
  // two dialogs. Going back again removes only the question.
  await expect(overlays(page)).toHaveCount(2)
  await page.goBack()
  await expect(overlays(page)).toHaveCount(1)
  await expect(page.getByRole('textbox')).toHaveValue('Changed')
  await button(page, 'Confirm').tap()
  await answer(page, 'Changed')
  await expect(button(page, 'Two buttons')).toBeVisible()
})

test('closing a sheet by accident never loses an edited text, and without changes it closes at once', async ({ page }) => {
  // A point near the upper edge of the screen, outside the sheet.
  const beside = { x: 200, y: 20 }
  await button(page, 'Edit a dialogue').tap()
  await page.getByRole('textbox').fill('Changed')
  await page.touchscreen.tap(beside.x, beside.y)
  await button(page, 'Keep Editing').tap()
  await expect(overlays(page)).toHaveCount(1)
  await expect(page.getByRole('textbox')).toHaveValue('Changed')
  await page.touchscreen.tap(beside.x, beside.y)
  await button(page, 'Discard').tap()
  await answer(page, 'undefined')
  await expect(overlays(page)).toHaveCount(0)

  // The second round changes nothing, so one tap beside the sheet has to close it without a
  // question.
  await button(page, 'Edit a dialogue').tap()
  await expect(page.getByRole('textbox')).toBeFocused()
  await page.touchscreen.tap(beside.x, beside.y)
  await expect(overlays(page)).toHaveCount(0)
})

test('a dialog that must be answered stays', async ({ page }) => {
  await button(page, 'Must be answered').tap()
  await page.touchscreen.tap(20, 20)
  await page.keyboard.press('Escape')
  await page.goBack()
  // The tap beside it, Escape and the way back have all been tried by now. That Cancel can still
  // be tapped shows that none of them closed the dialog.
  await button(page, 'Cancel').tap()
  await answer(page, 'cancel')
})

test('the keyboard reaches everything, and the focus returns to the opener', async ({ page }) => {
  const openByKey = async (opener: Locator) => {
    await opener.focus()
    await page.keyboard.press('Enter')
  }
  const options = button(page, 'Options')
  await openByKey(options)
  const dialog = page.getByRole('dialog', { name: 'Choose Gender' })
  await expect(dialog).toBeFocused()
  await page.getByRole('radio', { name: 'Female', exact: true }).focus()
  await page.keyboard.press('ArrowDown')
  await expect(page.getByRole('radio', { name: 'Other' })).toBeChecked()
  await page.keyboard.press('Escape')
  await expect(options).toBeFocused()

  const filter = button(page, 'All')
  await openByKey(filter)
  await expect(page.getByRole('menuitemradio', { name: 'All' })).toBeFocused()
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
  // The opener is labelled with the chosen value, so the button that was 'All' is now found as
  // 'Male'.
  await expect(button(page, 'Male')).toBeFocused()

  const tip = button(page, 'Tip')
  await openByKey(tip)
  await expect(page.getByRole('note')).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(page.getByRole('note')).toHaveCount(0)
  await expect(tip).toBeFocused()
})

test('a sheet follows the finger down, and closes when it is pulled far or flicked', { tag: '@olderPhones' }, async ({ page }) => {
  const sheet = overlays(page)
  const finger = await fingerOn(page)
  const open = async () => {
    await button(page, 'Actions').tap()
    // Waits for the end of the opening movement, since a position measured during it would be
    // wrong.
    await expect(page.locator('[data-route]').last()).toHaveAttribute('data-phase', 'open')
  }
  await open()
  const top = async () => (await sheet.boundingBox())?.y ?? 0
  const rest = await top()
  const [x, y] = [200, rest + 20]
  await finger.press([x, y], [x, y + 20])
  // The finger has moved 20 px, but the sheet may be less than 10 px lower: it must not leap to
  // the finger.
  expect(await top(), 'sets out without a jump').toBeLessThan(rest + 10)
  await finger.cancel()
  // 60 px in 400 ms is 0.15 px per ms, neither far nor fast, so the sheet returns to its place.
  await finger.swipe([x, y], [x, y + 60], 400)
  await expect.poll(top).toBe(rest)
  // The first two are flicks, at 0.7 and 0.4 px per ms. The second covers the same 60 px that did
  // not suffice above, so the speed decides. The third is slower, at 0.32 px per ms, but goes 160
  // px.
  for (const [distance, duration] of [
    [70, 100],
    [60, 150],
    [160, 500],
  ] as const) {
    await finger.swipe([x, y], [x, y + distance], duration)
    await answer(page, 'undefined')
    await expect(sheet).toHaveCount(0)
    await open()
  }
})

test('a tip takes the tap beside it, and goes with its page', async ({ page }) => {
  const tip = page.getByRole('note')
  await button(page, 'Tip').tap()
  await expect(tip).toBeVisible()
  const other = await button(page, 'Two buttons').boundingBox()
  if (!other) throw new Error('No button')
  // Taps the bare position, because a tap through the locator would first wait for the button to
  // be reachable under the tip.
  await page.touchscreen.tap(other.x + 10, other.y + 10)
  await expect(tip).toHaveCount(0)
  // No dialog has opened, so the tip has used up the tap and the button below did not get it.
  await expect(overlays(page)).toHaveCount(0)

  await button(page, 'Tip').tap()
  await page.goBack()
  await expect(tip).toHaveCount(0)
  await expect(button(page, 'Tip')).toBeVisible()
})

test('an operation that is not available is explained', async ({ page }) => {
  await button(page, 'Mine').tap()
  await page.getByRole('menuitem', { name: 'Edit' }).tap()
  await expect(page.getByText('This feature is not yet available.')).toBeVisible()
})

test('every overlay fits on a small phone in every language', async ({ page }) => {
  test.slow()
  await page.setViewportSize({ width: 320, height: 568 })
  const layers = page.locator('[data-route]')
  // The number of layers before opening is also the index of the next one: with one layer present,
  // the overlay is `nth(1)`.
  const below = await layers.count()
  const openers = ['Long text', 'Filled buttons', 'Before publishing', 'Actions', 'Options with details']
  for (const language of ['English', '中文', '日本語']) {
    await page.getByText(language, { exact: true }).tap()
    for (const name of openers) {
      await button(page, name).tap()
      const top = layers.nth(below)
      await expect(top).toHaveAttribute('data-phase', 'open')
      const outside = await top.evaluate((layer) =>
        [...layer.querySelectorAll('button, h2')]
          .filter((element) => !element.closest('[class*="content"]'))
          .filter((element) => {
            const { left, right, top, bottom } = element.getBoundingClientRect()
            return left < 0 || top < 0 || right > innerWidth || bottom > innerHeight
          })
          .map((element) => element.textContent),
      )
      expect(outside, `${name} in ${language}`).toEqual([])
      await page.keyboard.press('Escape')
      // The overlay has to be gone before the next one opens, or `nth(below)` would still find the
      // old one.
      await expect(layers).toHaveCount(below)
    }
  }
})
