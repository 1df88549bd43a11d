import type { Page } from '@playwright/test'
import { type Backend, expect, test } from './app.ts'

// The neighbouring steps are rendered as well, but are inert.
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).and(page.locator(':not([inert] *)'))
async function open(page: Page, backend: Backend, address: string) {
  await backend.signIn()
  await page.goto(`/#${address}`)
}
const detail = (page: Page) => page.locator('[data-route="/world-book-detail"]')

test('a world’s page unfolds its chapters, and asks before the next one is begun', { tag: '@olderPhones' }, async ({ page, backend }) => {
  await open(page, backend, '/world-book-detail?id=the-last-lighthouse')
  await expect(detail(page).getByRole('heading', { level: 1 })).toHaveText('The Last Lighthouse')
  await button(page, 'Add to favorites').click()
  await expect(button(page, 'Remove from favorites')).toBeVisible()

  await page.getByRole('button', { name: 'Chapter List' }).click()
  await expect(page.getByText('Completed').first()).toBeInViewport()
  await page.getByRole('button', { name: 'Available' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel' }).click()
  await page.getByRole('button', { name: 'Available' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Proceed' }).click()
  await expect(page.locator('[data-route="/world-book-coc-chat"]')).toBeVisible()
  await expect(detail(page)).toHaveCount(0)
})

test('a world that cannot be loaded offers to try again', async ({ page, backend }) => {
  await backend.next({ on: '/v1/world/:id', code: 1001, msg: 'Not now' })
  await open(page, backend, '/world-book-detail?id=neon-requiem')
  await button(page, 'Try again').click()
  await expect(detail(page).getByRole('heading', { level: 1 })).toBeVisible()
})

test('a new world is kept as a draft when its author leaves, and made from it', async ({ page, backend }) => {
  await open(page, backend, '/world-book-create')
  await expect(button(page, 'Next')).toBeDisabled()
  await button(page, 'Today').click()
  await button(page, 'Cosy').click()
  await button(page, 'Custom Tags').click()
  await page.keyboard.type('Tea and very long names')
  await page.keyboard.press('Enter')
  await button(page, 'Next').click()
  await button(page, 'Write with AI').click()
  await expect(page.getByRole('textbox', { name: /world/i }).first()).toHaveValue(/inn/)
  await page.goBack()
  await page.getByRole('dialog').getByRole('button', { name: 'Save and Exit' }).click()
  await expect(page.locator('[data-route="/world-book-create"]')).toHaveCount(0)

  await page.getByRole('navigation').getByRole('button', { name: 'Create', exact: true }).click()
  await page.getByRole('checkbox').click()
  await button(page, 'Continue Creating').click()
  await backend.next({ on: '/v1/world/draft', data: { list: [], total: 0 } })
  await page.getByRole('button', { name: 'Worldbook' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Yes' }).click()
  await expect(button(page, 'Save Draft')).toBeVisible()
  await button(page, 'Next').click()
  await button(page, 'Write with AI').click()
  await expect(button(page, 'Next')).toBeEnabled()
  await button(page, 'Next').click()
  await button(page, 'Write with AI').click()
  await expect(button(page, 'Next')).toBeEnabled()
  await backend.next({ on: '/v1/world/save', broken: true })
  await button(page, 'Next').dblclick()
  await expect(page.getByRole('status').getByText(/connect/i)).toBeVisible()
  await button(page, 'Next').dblclick()
  await expect(page.locator('[data-route="/world-book-edit"]')).toBeVisible()
  await expect(page.locator('[data-route="/world-book-create"]')).toHaveCount(0)
})
