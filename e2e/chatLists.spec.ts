import type { Locator, Page } from '@playwright/test'
import { type Backend, expect, loseReply, test } from './app.ts'
import { fingerOn } from './finger.ts'

async function openConversations(page: Page, backend: Backend, segment: 'World Book' | 'Soulmate') {
  await backend.signIn()
  await page.goto('/')
  await page.getByText('Chat', { exact: true }).last().click()
  await page.getByRole('tab', { name: segment }).click()
  await expect(rows(page).first()).toBeVisible({ timeout: 15_000 })
}
// While the segments slide, both lists are in sight.
const rows = (page: Page) => page.locator('[data-status=STATUS_CONTENT] li:not([role=tabpanel][inert] *)').filter({ visible: true })
const row = (page: Page, text: string) => rows(page).filter({ hasText: text })
const openMenu = async (target: Locator) => target.locator('button').first().click({ button: 'right' })
const nameOf = async (target: Locator) => (await target.locator('button span > span').first().textContent()) ?? ''
const answer = (page: Page, label: string) => page.getByRole('dialog').getByRole('button', { name: label }).click()

test('what is said in a chat moves its conversation up, under the pinned ones, and reads that are behind change nothing', async ({
  page,
  backend,
}) => {
  await openConversations(page, backend, 'Soulmate')
  await backend.readLate(1500)
  const name = await nameOf(rows(page).nth(5))
  await backend.next({ on: 'message', data: 'The kettle is on.', delay: 50 })
  await row(page, name).getByRole('button').click()
  await page.getByRole('textbox', { name: 'Send a message' }).fill('Are you there?')
  await page.getByRole('button', { name: 'Send', exact: true }).click()
  await expect(page.locator('li [dir=auto]').filter({ hasText: 'The kettle is on.' })).toBeVisible()
  const read = page.waitForResponse(/conversation\/page/)
  await page.getByRole('button', { name: 'Back' }).click()
  await expect(row(page, name)).toContainText('The kettle is on.')
  await (await read).finished()
  await page.waitForTimeout(200)
  await expect(row(page, name)).toContainText('The kettle is on.')
  const pinnedLast = rows(page).filter({ hasText: 'Pinned Message' })
  await expect(pinnedLast.locator('xpath=following-sibling::li[1]')).toContainText(name)
})

test('in a long list of conversations, a new message only reloads what is on screen, and nothing moves', async ({ page, backend }) => {
  const all = Array.from({ length: 200 }, (_, index) => ({ id: `c${index}`, role: { id: `r${index}`, aiName: `Name ${index}.` } }))
  const asked: number[] = []
  await page.route('**/v1/chat/conversation/page?*', (route) => {
    const number = Number(new URL(route.request().url()).searchParams.get('pageNum'))
    asked.push(number)
    return route.fulfill({ json: { code: 8200, data: { list: all.slice((number - 1) * 20, number * 20) } } })
  })
  await openConversations(page, backend, 'Soulmate')
  const list = page.locator('[aria-busy]').filter({ has: page.getByText('Name ') })
  await expect(async () => {
    await list.evaluate((scroller) => scroller.scrollTo(0, scroller.scrollHeight))
    expect(asked.length).toBeGreaterThan(6)
  }).toPass()
  await page.waitForTimeout(1000)
  const read = row(page, (await rows(page).last().textContent()) ?? '')
  const place = await read.boundingBox()
  asked.length = 0
  all.unshift({ id: 'new', role: { id: 'new', aiName: 'Somebody new' } })
  await backend.emit('message', [{ id: 'm1', roleId: 'new', role: 'assistant', content: 'Hello' }])
  await expect.poll(() => asked.length).toBeGreaterThan(0)
  await page.waitForTimeout(500)
  expect(asked.length).toBeLessThan(3)
  expect(await read.boundingBox()).toEqual(place)
})

test('a conversation is pinned and deleted from its menu', async ({ page, backend }) => {
  await openConversations(page, backend, 'Soulmate')
  const name = await nameOf(rows(page).nth(4))
  await openMenu(row(page, name))
  await page.getByRole('menuitem', { name: 'Pin Chat', exact: true }).click()
  const pinned = rows(page).filter({ hasText: 'Pinned Message' }).locator('xpath=preceding-sibling::li')
  await expect(pinned.filter({ hasText: name })).toHaveCount(1)
  await openMenu(row(page, name))
  await expect(page.getByRole('menuitem', { name: 'Unpin Chat' })).toBeVisible()

  await backend.next({ on: '/v1/chat/conversation/:id', code: 1001, msg: 'Not now' })
  await page.getByRole('menuitem', { name: 'Delete Chat' }).click()
  await answer(page, 'Confirm')
  await expect(page.getByText('Not now')).toBeVisible()
  await backend.next({ on: '/v1/chat/conversation/:id', delay: 3000 })
  await loseReply(page, /chat\/conversation\/(?!page)/, 300)
  await openMenu(row(page, name))
  await page.getByRole('menuitem', { name: 'Delete Chat' }).click()
  await answer(page, 'Confirm')
  await expect(row(page, name)).toHaveCount(0)
})

test('a disabled character can only be removed', async ({ page, backend }) => {
  await openConversations(page, backend, 'Soulmate')
  const disabled = row(page, 'Content Disabled')
  await disabled.getByRole('button').click()
  await page.goBack()
  await expect(page.getByRole('dialog').getByRole('button')).toHaveCount(1)
  await answer(page, 'I Understand')
  await expect(disabled).toHaveCount(0)
})

test('lists of conversations say when they could not be loaded, and try again', async ({ page, backend }) => {
  await backend.next({ on: '/v1/chat/world/conversation/page', status: 500 })
  await backend.signIn()
  await page.goto('/')
  await page.getByText('Chat', { exact: true }).last().click()
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect(rows(page).first()).toContainText('Turn Count')
})

test('a memory scroll leads to its character, a disabled one is removed', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/memory_management')
  const scrolls = page.locator('[data-route="/memory_management"] li')
  await expect(scrolls.first()).toContainText('Memory Active', { timeout: 15_000 })
  const disabled = scrolls.filter({ hasText: 'Content Disabled' })
  await disabled.getByRole('button').click()
  await answer(page, 'I Understand')
  await expect(disabled).toHaveCount(0)

  await scrolls.first().getByRole('button').click()
  const details = page.locator('[data-route="/memory_bank_details"]')
  await expect(details).toContainText('Started on')
  await details.locator('section').getByRole('button').click()
  await expect(page.getByRole('textbox', { name: 'Send a message' })).toBeVisible()
})

test('example dialogues are kept by saving, and asked about before they are thrown away', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/dialogue-style')
  const line = page.getByRole('textbox', { name: 'Add User’s Dialogue' })
  await line.click()
  await page.keyboard.type('Who are you? ')
  await page.keyboard.press('Enter')
  await expect(line).not.toBeFocused()
  await expect(line).toHaveValue('Who are you? ')
  await page.getByRole('button', { name: 'Back' }).click()
  await page.getByRole('dialog').getByRole('button').first().click()
  await expect(line).toHaveValue('Who are you? ')
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(line).toHaveCount(0)
})

async function swipe(page: Page, distance: number) {
  const from = distance < 0 ? 340 : 50
  await (await fingerOn(page)).swipe([from, 300], [from + distance, 300])
}

test('the pager turns from character to character and keeps what was typed', async ({ page, backend }) => {
  test.slow()
  await backend.signIn()
  await page.goto('/#/chat')
  const chat = page.locator('[data-route="/chat"] section:not([inert])')
  await expect(chat).toHaveCount(1, { timeout: 15_000 })
  const first = await chat.getAttribute('aria-label')
  const input = chat.getByRole('textbox')
  await input.fill('Wait for me')
  for (let turn = 0; turn < 2; turn++) {
    const before = await chat.getAttribute('aria-label')
    await swipe(page, -280)
    await expect(chat).not.toHaveAttribute('aria-label', before ?? '')
  }
  await expect(input).toHaveValue('')
  for (let turn = 0; turn < 2; turn++) {
    const before = await chat.getAttribute('aria-label')
    await swipe(page, 280)
    await expect(chat).not.toHaveAttribute('aria-label', before ?? '')
  }
  await expect(chat).toHaveAttribute('aria-label', first ?? '')
  await expect(input).toHaveValue('Wait for me')

  await page.getByRole('button', { name: 'Chat options' }).click()
  await page.getByRole('button', { name: 'Report' }).click()
  await page.getByRole('button', { name: 'Other Issue' }).click()
  await expect(page.getByText('Success', { exact: false })).toBeVisible()
})
