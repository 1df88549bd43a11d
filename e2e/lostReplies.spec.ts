import type { Page } from '@playwright/test'
import { type Backend, expect, loseReply, test } from './app.ts'

const top = (page: Page) => page.locator('[data-route]').last()
const button = (page: Page, name: string | RegExp) => top(page).getByRole('button', { name })
const text = (page: Page, name: string) => top(page).getByRole('textbox', { name, exact: true })
const choice = (page: Page, name: string) => page.getByRole('radio', { name, exact: true })
const notConnected = (page: Page) => expect(page.getByText(/connect/i).last()).toBeVisible()
const sheets = async (backend: Backend) => {
  const { photoPaper } = await backend.read('/v1/user')
  return photoPaper.limitedCount + photoPaper.permanentCount
}

async function drawPicture(page: Page) {
  await button(page, /Tap to generate/).tap()
  await page.getByRole('button', { name: 'Generate Image' }).tap()
  await top(page).getByRole('radio', { name: 'Night ink' }).tap()
  await text(page, 'Image Description').fill('A pilot with silver hair')
  await button(page, 'Summon').tap()
}

test('a picture whose acceptance is lost reaches its form, and the character made with it is there once', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/creation-character-v2')
  const before = await sheets(backend)
  await backend.next({ on: 'ai_call', delay: 1500 })
  await drawPicture(page)
  await expect.poll(() => sheets(backend)).toBe(before - 1)
  await backend.dropSockets()
  await expect(button(page, 'Change avatar')).toBeVisible({ timeout: 20_000 })
  expect(await sheets(backend)).toBe(before - 1)

  await button(page, 'Write with AI').first().tap()
  await expect(text(page, 'Name')).not.toHaveValue('')
  await button(page, 'Write with AI').last().tap()
  await expect(text(page, 'Opening Line')).not.toHaveValue('')
  await text(page, 'Name').fill('Ada')
  await choice(page, 'Fantasy').tap()
  await choice(page, 'Original').tap()
  await choice(page, 'Private').tap()
  await loseReply(page, /ai\/role\/complete/)
  await button(page, 'Publish').tap()
  await notConnected(page)
  await text(page, 'Name').fill('Ada the Second')
  await button(page, 'Publish').tap()
  await expect(page.getByText('Ada the Second').first()).toBeVisible()
  const { list } = await backend.read(`/v1/ai/role/page?pageNum=1&pageSize=10`)
  expect(list.filter(({ aiName }: { aiName: string }) => aiName.startsWith('Ada')).map(({ aiName }: { aiName: string }) => aiName)).toEqual(
    ['Ada the Second'],
  )
})

test('a map whose reply is lost is shown when it is asked for again, and paid for once', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto(`/#/world-book-detail?id=w-u${backend.account}-3`)
  await button(page, 'Edit').tap()
  await button(page, /2 chapters written/).tap()
  const chapter = top(page).getByRole('article').first()
  const before = await sheets(backend)
  const create = async () => {
    await chapter.getByRole('button', { name: /Tap to Create/ }).tap()
    await page.getByRole('dialog').getByRole('button', { name: 'Create Now' }).tap()
  }
  await loseReply(page, /chapter\/map\/by-id/)
  await create()
  await notConnected(page)
  await create()
  await expect(chapter.getByRole('button', { name: 'Change Location View' })).toBeVisible()
  expect(await sheets(backend)).toBe(before - 4)
})
