import type { Page } from '@playwright/test'
import { en } from '../src/i18n/tables/en.ts'
import { ja } from '../src/i18n/tables/ja.ts'
import { type Backend, expect, hold, test } from './app.ts'

test.beforeEach(() => test.slow())

const screen = (page: Page, route: string) => page.locator(`[data-route="${route}"]`)
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

async function open(page: Page, backend: Backend, route: string) {
  await backend.signIn()
  await page.goto(`/#${route}`)
}

test('from the welcome through a world and an identity into the first story, which starts once', async ({ page, backend }) => {
  // Without its fonts, the text has not begun to appear.
  const release = await hold(page, /\.woff2/)
  await backend.signIn()
  await page.goto('/#/welcome', { waitUntil: 'commit' })
  const onward = button(page, en.welcome_to_nuvra_continue)
  await onward.tap()
  await expect(page.getByText('The tale begins with you.')).toBeVisible()
  release()
  await expect(screen(page, '/welcome')).toBeVisible()
  await onward.tap()

  await page.getByRole('button', { name: 'The Last Lighthouse' }).tap()
  await page.getByRole('button', { name: 'Next world' }).tap()
  await expect(page.getByRole('heading', { name: 'Carnival of Borrowed Faces' })).toBeInViewport({ ratio: 1 })
  await button(page, en.enter_world_title).tap()

  const identity = page.getByRole('radio', { name: 'Osric Tull' })
  await expect(identity).toBeVisible()
  await expect(button(page, en.enter_world_title)).toHaveCount(0)
  await identity.tap()
  const saved: string[] = []
  page.on('request', (request) => request.method() === 'POST' && request.url().endsWith('/player/card') && saved.push(request.url()))
  await button(page, en.enter_world_title).tap()
  await button(page, en.choose_world_to_begin_continue).dblclick()
  await expect(page.getByText('Osric Tull')).toBeVisible({ timeout: 20_000 })
  await expect(page.locator('li [dir=auto]').filter({ hasText: 'The ticket girl looks at you' })).toBeVisible({ timeout: 15_000 })
  expect(saved).toHaveLength(1)
  await expect(page.locator('[data-route]')).toHaveCount(1)
})

test('every step has a way out, a way back, and speaks the language that the user picks', async ({ page, backend }) => {
  await open(page, backend, '/world-preference')
  await expect(screen(page, '/world-preference')).toBeVisible()
  await page.goBack()
  await button(page, en.skip_tutorial_continue).tap()
  await page.getByRole('button', { name: 'The Last Lighthouse' }).tap()
  await screen(page, '/world-preference-detail').getByRole('button', { name: en.select_language_title }).tap()
  await page.getByRole('radio', { name: '日本語' }).tap()
  await button(page, en.confirm).tap()
  await expect(page.getByRole('heading', { name: '最後の灯台' })).toBeInViewport()
  await page.goBack()
  await expect(page.getByRole('heading', { name: ja.choose_world_to_begin })).toBeVisible()
  await expect(screen(page, '/world-preference-detail')).toHaveCount(0)
  await button(page, ja.skip).tap()
  await page.getByRole('dialog').getByRole('button', { name: ja.skip_tutorial_skip, exact: true }).tap()
  await expect(screen(page, '/world-preference')).toHaveCount(0)
  await expect(page.getByText(ja.tab_home_title)).toBeVisible()
})

test('what could not be loaded is asked for again', async ({ page, backend }) => {
  await backend.next({ on: 'GET /v1/world/recommend', broken: true })
  await open(page, backend, '/world-preference')
  await button(page, 'Try again').tap()
  await expect(page.getByRole('button', { name: 'The Last Lighthouse' })).toBeVisible()
})
