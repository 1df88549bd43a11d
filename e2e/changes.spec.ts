import type { Locator, Page } from '@playwright/test'
import { expect, test } from './app.ts'

// Something is changed in one place, and must be up to date in another that was open all along.

const button = (place: Page | Locator, name: string | RegExp) => place.getByRole('button', { name, exact: true })
/** The last page may have a tab with the same name, and disappears a moment later. */
const openTab = (page: Page, name: string) =>
  expect(() => page.getByRole('tab', { name, exact: true }).filter({ visible: true }).tap({ timeout: 1000 })).toPass()
const mainTabs = { home: 0, chat: 1, discover: 3, profile: 4 }
/** Whatever the language. */
const turnTo = (page: Page, name: keyof typeof mainTabs) => page.getByRole('navigation').getByRole('button').nth(mainTabs[name]).tap()
const rows = (page: Page) => page.locator('[data-status=STATUS_CONTENT] li:not([role=tabpanel][inert] *)').filter({ visible: true })
const cards = (page: Page) => page.locator('[data-current] [data-current] li[aria-posinset]:visible')
const titleAtHome = (page: Page) => page.locator('article:not([inert])').getByRole('heading')
const japanese = /[\u3040-\u30ff\u4e00-\u9fff]/

test('another language reaches the feed, the chats and the plays that were open before', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/')
  await turnTo(page, 'chat')
  await openTab(page, 'Soulmate')
  await expect(rows(page).first()).toContainText(/[a-z]/)
  await openTab(page, 'World Book')
  await expect(rows(page).first()).toContainText('Turn Count')

  await turnTo(page, 'profile')
  await button(page, 'Settings').tap()
  await button(page, /^Language/).tap()
  await page.getByRole('radio', { name: '日本語' }).tap()
  await button(page, 'Confirm').tap()
  await expect(page.getByRole('heading', { name: '設定', exact: true })).toBeVisible()
  await page.goBack()
  await turnTo(page, 'chat')
  await expect(rows(page).first()).not.toContainText(/[a-z]/)
  await openTab(page, 'ソウルメイト')
  await expect(rows(page).first()).toContainText(japanese)
  await turnTo(page, 'home')
  await expect(titleAtHome(page)).toContainText(japanese)
})

test('a deleted character leaves the chats, and does not open the feed again', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/')
  await turnTo(page, 'profile')
  await openTab(page, 'Soulmate')
  const juno = cards(page).filter({ hasText: 'Juno' })
  await button(juno, /^Juno/).tap()
  await page.getByRole('textbox', { name: 'Send a message' }).fill('Is this seat taken?')
  await button(page, 'Send').tap()
  await expect(page.locator('li [dir=auto]').nth(2)).toBeVisible()
  await button(page, 'Back').tap()
  await turnTo(page, 'chat')
  await openTab(page, 'Soulmate')
  await expect(rows(page).filter({ hasText: 'Juno' })).toHaveCount(1)

  await turnTo(page, 'profile')
  await button(juno, 'More actions').tap()
  await button(page.getByRole('dialog'), 'Delete').tap()
  await button(page.getByRole('dialog'), 'Delete').tap()
  await expect(juno).toHaveCount(0)
  await turnTo(page, 'chat')
  await expect(rows(page).first()).toBeVisible()
  await expect(rows(page).filter({ hasText: 'Juno' })).toHaveCount(0)
  await page.reload()
  await expect(titleAtHome(page)).toBeVisible()
  await expect(titleAtHome(page)).not.toContainText('Juno')
})

test('who is followed back is among the mutual follows that were seen before', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/')
  await turnTo(page, 'profile')
  await page.getByRole('button', { name: /Followers/ }).tap()
  const people = page.locator('[data-route="/interactive"]')
  const shown = people.locator('[role=tabpanel]:not([inert]) li')
  await openTab(page, 'Mutual')
  await expect(shown.first()).toBeVisible()
  const count = await shown.count()
  await openTab(page, 'Followers')
  // The user is at the mutual follows before the back end has answered.
  await page.route(/\/v1\/follow\/[\w-]+$/, async (route) => {
    await page.waitForTimeout(2000)
    await route.continue()
  })
  await button(people, 'Follow Back').filter({ visible: true }).first().tap()
  await openTab(page, 'Mutual')
  await expect(shown).toHaveCount(count + 1)
})

test('what a blocked author has made is no longer offered, where it was seen before', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/')
  await turnTo(page, 'discover')
  const lighthouse = button(page.locator('[data-route="/main"]'), 'The Last Lighthouse')
  await lighthouse.first().tap()
  await button(page.locator('[data-route="/world-book-detail"]'), /Tamsin Rook/).tap()
  const profile = page.locator('[data-route="/other-profile"]')
  await button(profile, 'More actions').tap()
  await button(page, 'Block User').tap()
  await button(page.getByRole('dialog'), 'Block').tap()
  await expect(page.getByText('You have blocked this user.').last()).toBeVisible()
  for (const left of ['/other-profile', '/world-book-detail']) {
    await page.goBack()
    await expect(page.locator(`[data-route="${left}"]`)).toHaveCount(0)
  }
  await expect(button(page, 'The Dragon over Harrowmere').first()).toBeVisible()
  await expect(lighthouse).toHaveCount(0)
})

/** The back end answers at once, but the reply arrives when the returned function is called, as on a train. */
async function holdReply(page: Page, address: RegExp) {
  const [wanted, arrived] = [Promise.withResolvers<void>(), Promise.withResolvers<void>()]
  await page.route(
    address,
    async (route) => {
      const response = await route.fetch()
      await wanted.promise
      await route.fulfill({ response })
      arrived.resolve()
    },
    { times: 1 },
  )
  return async () => {
    wanted.resolve()
    await arrived.promise
    // The app has taken it by then.
    await page.waitForTimeout(800)
  }
}

test('an answer that is older than a tap does not undo it', async ({ page, backend }) => {
  await backend.signIn()
  // The feed begins with whom the user has talked to last, as the phone remembers them, and then asks how they are now.
  await page.goto('/#/character-chat?id=iris-vell')
  await page.getByRole('textbox', { name: 'Send a message' }).fill('Is this seat taken?')
  await button(page, 'Send').tap()
  await expect.poll(() => page.evaluate(() => localStorage.getItem('store')?.includes('last_chat_character'))).toBe(true)
  const arriveCreation = await holdReply(page, /\/v1\/ai\/role\/iris-vell$/)
  const arriveUser = await holdReply(page, /\/v1\/user\/[\w-]+$/)
  await page.goto('/?again')
  await button(page, 'Add to favorites').tap()
  await expect(page.getByText('Added to favorites')).toBeVisible()
  await arriveCreation()
  await expect(button(page, 'Remove from favorites')).toBeVisible()

  await turnTo(page, 'profile')
  await page.getByRole('button', { name: /Following/ }).tap()
  await page.locator('[data-route="/interactive"]').getByRole('listitem').filter({ visible: true }).first().tap()
  const profile = page.locator('[data-route="/other-profile"]')
  await button(profile, 'Following').tap()
  await expect(button(profile, 'Follow')).toBeVisible()
  await arriveUser()
  await expect(button(profile, 'Follow')).toBeVisible()
})

test('what a tap has asked for opens nothing over the place to which the user has gone since', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/')
  const arrive = await holdReply(page, /\/v1\/(ai\/role|world)\/[\w-]+$/)
  await button(page.locator('article:not([inert])'), /Chat|Play/).tap()
  await turnTo(page, 'discover')
  await expect(button(page, 'The Dragon over Harrowmere').first()).toBeVisible()
  await arrive()
  await expect(page.locator('[data-route]')).toHaveCount(1)
})
