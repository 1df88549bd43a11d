import type { Page } from '@playwright/test'
import { type Backend, expect, loseReply, test } from './app.ts'

// The draft of a new world: the user is asked about it before beginning another one, and only the user can delete it.

const top = (page: Page) => page.locator('[data-route]').last()
const at = (page: Page, route: string) => expect(top(page)).toHaveAttribute('data-route', route)
const button = (page: Page, name: string | RegExp) =>
  top(page).getByRole('button', { name, exact: true }).and(page.locator(':not([inert] *)'))
const answer = (page: Page, name: string) => page.getByRole('dialog').getByRole('button', { name, exact: true }).tap()
const worldName = (page: Page) => top(page).getByRole('textbox', { name: /name/i }).and(page.locator(':not([inert] *)'))

async function openCenter(page: Page, backend: Backend) {
  await backend.signIn()
  await page.addInitScript(() => {
    const store = JSON.parse(localStorage.getItem('store') ?? '{}')
    localStorage.setItem('store', JSON.stringify({ ...store, creation_noticed_key: true }))
  })
  await page.goto('/')
  await page.getByRole('navigation').getByRole('button', { name: 'Create', exact: true }).tap()
}
const createWorld = (page: Page) =>
  top(page)
    .getByRole('button', { name: /^Worldbook/ })
    .tap()
const drafts = async (backend: Backend) => {
  const { list } = await backend.read('/v1/world/draft?pageNum=1&pageSize=5')
  return list.map(({ name }: { name: string }) => name)
}
/** An investigation needs no more than its tags and a name. */
async function nameWorld(page: Page, name: string) {
  await answer(page, 'Enigma Mode')
  await button(page, 'Today').tap()
  await button(page, 'Horror').tap()
  await button(page, 'Next').tap()
  await worldName(page).fill(name)
}

test('a draft that is continued and saved again stays a draft', async ({ page, backend }) => {
  await openCenter(page, backend)
  await createWorld(page)
  await answer(page, 'Yes')
  await at(page, '/coc-world-book-edit')
  await button(page, 'Save Draft').tap()
  await expect(page.getByText('Saved successfully')).toBeVisible()
  await at(page, '/creation-center-entrance')
})

test('restarting begins a new world, and the old draft is deleted once the new one is stored', async ({ page, backend }) => {
  await openCenter(page, backend)
  await createWorld(page)
  await answer(page, 'Restart')
  await nameWorld(page, 'Fog')
  await button(page, 'Close').tap()
  await answer(page, 'Do Not Save')
  expect(await drafts(backend)).toEqual(['What the Tide Keeps'])

  await createWorld(page)
  await answer(page, 'Restart')
  await nameWorld(page, 'Fog')
  await button(page, 'Close').tap()
  await answer(page, 'Save and Exit')
  await expect.poll(() => drafts(backend)).toEqual([])

  // Leaving without changes asks nothing. After changes, only these are lost.
  await createWorld(page)
  await answer(page, 'Yes')
  await expect(worldName(page)).toHaveValue('Fog')
  await button(page, 'Close').tap()
  await at(page, '/creation-center-entrance')
  await createWorld(page)
  await answer(page, 'Yes')
  await worldName(page).fill('Fog and rain')
  await button(page, 'Close').tap()
  await answer(page, 'Do Not Save')
  await createWorld(page)
  await answer(page, 'Yes')
  await expect(worldName(page)).toHaveValue('Fog')
  await button(page, 'Next').tap()
  await at(page, '/coc-world-book-edit')
  expect(await drafts(backend)).toEqual(['Fog'])
})

test('a world whose request broke off is there once, though its form was left while the back end still worked on it', async ({
  page,
  backend,
}) => {
  await openCenter(page, backend)
  await createWorld(page)
  await answer(page, 'Restart')
  await nameWorld(page, 'Fog')
  await backend.next({ on: '/v1/world/save', delay: 8000 })
  await loseReply(page, /world\/save/, 300)
  await button(page, 'Next').tap()
  const sent = Date.now()
  await expect(page.getByText(/connect/i).last()).toBeVisible()
  await button(page, 'Close').tap()
  await answer(page, 'Save and Exit')
  await page.waitForTimeout(sent + 7000 - Date.now())
  await createWorld(page)
  await answer(page, 'Yes')
  await at(page, '/coc-world-book-edit')
  await page.waitForTimeout(sent + 10_000 - Date.now())
  expect((await drafts(backend)).filter((name: string) => name === 'Fog')).toEqual(['Fog'])
})
