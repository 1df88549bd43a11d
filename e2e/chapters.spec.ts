import type { Locator, Page } from '@playwright/test'
import { type Backend, expect, test } from './app.ts'
import { closeKeyboard } from './softKeyboard.ts'

const top = (page: Page) => page.locator('[data-route]').last()
const button = (page: Page, name: string | RegExp) => top(page).getByRole('button', { name })
const text = (page: Page, name: string) => top(page).getByRole('textbox', { name })
const heading = (page: Page, name: string) => expect(top(page).getByRole('heading', { level: 1 })).toHaveText(name)

/** The user's third world is an investigation of two chapters, of which the review refused one. */
async function openChapters(page: Page, backend: Backend) {
  await backend.signIn()
  await page.goto(`/#/world-book-detail?id=w-u${backend.account}-3`)
  await button(page, 'Edit').tap()
  await heading(page, 'Edit WorldBook')
  await button(page, /2 chapters written/).tap()
  await heading(page, 'Create Chapters')
}
/**
 * Taps until the next page opens: a tap where another button was a moment ago counts as the second half of a double tap, and
 * is ignored.
 */
const tapUntil = (page: Page, name: string | RegExp, next: Locator) =>
  expect(async () => {
    await button(page, name).tap({ timeout: 1000 })
    await expect(next).toBeVisible({ timeout: 1000 })
  }).toPass()
const cards = (page: Page) => top(page).getByRole('article')

test('on the smallest phone, the last field of a chapter takes the focus with one tap', async ({ page, backend }) => {
  await page.setViewportSize({ width: 320, height: 568 })
  await openChapters(page, backend)
  await button(page, 'Add Chapter').tap()
  const scene = text(page, 'Opening Scene')
  await scene.tap()
  await page.keyboard.type('A cold press.')
  await expect(scene).toHaveValue('A cold press.')
})

test('a chapter is written over five pages, and nothing of it is lost or sent twice', async ({ page, backend }) => {
  test.slow()
  const sent: string[] = []
  page.on('request', (request) => request.url().includes('/v1/coc/chapter/save') && sent.push(request.postData() ?? ''))
  await openChapters(page, backend)
  await button(page, 'Add Chapter').tap()
  await text(page, 'Chapter Name').fill('The Last Page')
  await text(page, 'Chapter Plot').fill('It was never printed.')
  await text(page, 'Chapter Objective').fill('Find it.')
  await text(page, 'Opening Scene').fill('A cold press.')

  await button(page, 'Add Location').tap()
  await text(page, 'Location Name').fill('The press')
  await text(page, 'Location Setting').fill('Ink, long dry.')
  await button(page, 'Add Discovery Point').tap()
  await expect(text(page, 'Point 1 Label')).toBeFocused()
  await text(page, 'Point 1 Label').fill('The drawer')
  await page.goBack()
  await page.getByRole('dialog').getByRole('button').first().tap()
  await button(page, 'Submit').tap()

  await tapUntil(page, 'Next', button(page, 'Add Clue'))
  await button(page, 'Add Clue').tap()
  await button(page, /Clue Source/).tap()
  await button(page, 'The press - The drawer').tap()
  await button(page, /Clue Type/).tap()
  await button(page, 'Document/Record').tap()
  await text(page, 'Acquisition Condition').fill('Open it')
  await text(page, 'Clue Content').fill('An empty page')
  await top(page).getByRole('switch').tap()
  await button(page, 'Save').tap()

  // Renamed, the place keeps its clue.
  await page.goBack()
  await button(page, /Location 1/).tap()
  await text(page, 'Location Name').fill('The old press')
  await button(page, 'Submit').tap()
  await tapUntil(page, 'Next', button(page, /Clue 1.*The old press - The drawer/s))

  const submit = async () => {
    const confirm = page.getByRole('dialog').getByRole('button', { name: 'Submit' })
    await tapUntil(page, 'Submit', confirm)
    await confirm.dblclick()
  }
  await backend.next({ on: '/v1/coc/chapter/save', code: 1044 })
  await submit()
  await expect(page.getByRole('status').getByText(/\w/)).toBeVisible()
  await submit()
  await heading(page, 'Create Chapters')
  await expect(cards(page).last()).toContainText('Chapter 3 Name - The Last Page')
  await expect(cards(page).last()).toContainText('In Review')
  expect(sent).toHaveLength(2)

  await cards(page).last().getByRole('button', { name: /Edit/ }).tap()
  await expect(text(page, 'Chapter Plot')).toHaveValue('It was never printed.')
  await page.goBack()
  await heading(page, 'Create Chapters')
  await page.goBack()
  await expect(button(page, /3 chapters written/)).toBeVisible()
})

test('an author sees what was refused, changes it, and has its map drawn', { tag: '@olderPhones' }, async ({ page, backend }) => {
  await openChapters(page, backend)
  await button(page, 'Show Rejected').tap()
  await expect(cards(page)).toHaveCount(1)
  await cards(page).getByRole('button', { name: /Edit/ }).tap()
  await text(page, 'Chapter Plot').fill('The missing word is “please”.')
  await page.goBack()
  await page.getByRole('dialog').getByRole('button', { name: 'Stay' }).tap()
  await closeKeyboard(page)
  await button(page, 'Next').tap()
  await button(page, 'Submit').dblclick()
  await expect(cards(page)).toContainText('In Review')

  await button(page, 'Show Rejected').tap()
  await expect(cards(page)).toHaveCount(2)
  const [first, second] = [cards(page).first(), cards(page).last()]
  await backend.next({ on: '/v1/coc/chapter/map/by-id/:id', delay: 1500 })
  await first.getByRole('button', { name: /Tap to Create/ }).tap()
  await page.getByRole('dialog').getByRole('button', { name: 'Create Now' }).tap()
  await expect(first).toContainText('Imprinting')
  await second.getByRole('button', { name: /Tap to Create/ }).tap()
  await expect(page.getByRole('status').getByText(/taking shape/)).toBeVisible()
  await expect(first.getByRole('button', { name: 'Change Location View' })).toBeVisible()
})
