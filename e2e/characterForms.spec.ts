import type { Page } from '@playwright/test'
import { expect, test } from './app.ts'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const text = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })
const choice = (page: Page, name: string) => page.getByRole('radio', { name, exact: true })
const top = (page: Page) => page.locator('[data-route]').last()

async function drawPicture(page: Page) {
  await button(page, /Tap to generate/).tap()
  await button(page, 'Generate Image').tap()
  await top(page).getByRole('radio', { name: 'Night ink' }).tap()
  await top(page).getByRole('textbox', { name: 'Image Description' }).fill('A pilot with silver hair')
  await button(page, 'Summon').tap()
  await expect(button(page, 'Change avatar')).toBeVisible()
}
const createdCharacters = (page: Page) => {
  const requests: string[] = []
  page.on('request', (request) => request.url().endsWith('/v1/ai/role/complete') && requests.push(request.postData() ?? ''))
  return requests
}

test('a character is drawn, written with the AI and published once, and its chat opens', async ({ page, backend }) => {
  const created = createdCharacters(page)
  await backend.signIn()
  await page.goto('/#/creation-character-v2')
  await drawPicture(page)
  await button(page, 'Write with AI').first().tap()
  await expect(text(page, 'Name')).not.toHaveValue('')
  const name = await text(page, 'Name').inputValue()
  await button(page, 'Write with AI').last().tap()
  await expect(text(page, 'Opening Line')).not.toHaveValue('')
  await choice(page, 'Fantasy').tap()
  await choice(page, 'Original').tap()
  await choice(page, 'Public').tap()
  await button(page, 'Publish').dblclick()
  const agreements = page.getByRole('dialog').getByRole('checkbox')
  for (const agreement of await agreements.all()) await agreement.tap()
  await page.getByRole('dialog').getByRole('button').last().dblclick()
  await expect(page.getByText(name).first()).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Create Soulmate' })).toBeHidden()
  expect(created).toHaveLength(1)
})

async function editOwn(page: Page, name: string) {
  const card = page.locator('[data-current] [data-current] li[aria-posinset]:visible').filter({ hasText: name })
  await card.getByRole('button', { name: 'More actions' }).tap()
  await page.getByRole('dialog').getByRole('button', { name: 'Edit', exact: true }).tap()
}

test('changes survive a broken connection and a careless way back, and are saved in the end', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/')
  await page.getByRole('navigation').getByRole('button', { name: 'Profile' }).tap()
  await page.getByRole('tab', { name: 'Soulmate', exact: true }).tap()
  await editOwn(page, 'Juno')
  const back = top(page).getByRole('button', { name: 'Back', exact: true })
  await expect(text(page, 'Backstory')).toBeVisible()
  await back.tap()
  await expect(text(page, 'Backstory')).toBeHidden()

  await editOwn(page, 'Juno')
  await text(page, 'Backstory').fill('She has missed every tram but one.')
  await back.tap()
  await page.getByRole('dialog', { name: 'Leave Without Finishing?' }).getByRole('button', { name: 'Cancel' }).tap()
  await backend.next({ on: 'PUT /v1/ai/role/update', broken: true })
  await choice(page, 'Private').tap()
  await button(page, 'Publish').tap()
  await expect(page.getByText(/connect/i).last()).toBeVisible()
  await expect(text(page, 'Backstory')).toHaveValue('She has missed every tram but one.')
  await button(page, 'Publish').tap()
  await expect(page.getByText('Saved successfully')).toBeVisible()
  await editOwn(page, 'Juno')
  await expect(text(page, 'Backstory')).toHaveValue('She has missed every tram but one.')
})

test('an author who hides a character is asked about the public quests with it', async ({ page, backend }) => {
  const [character, quest] = [`c-u${backend.account}-1`, `w-u${backend.account}-1`]
  const visible = async () => [(await backend.read(`/v1/ai/role/${character}`)).visible, (await backend.read(`/v1/world/${quest}`)).visible]
  await backend.signIn()
  await backend.write('PUT', '/v1/world/update', { id: quest, aiRoleIds: [character] })
  await page.goto('/')
  await page.getByRole('navigation').getByRole('button', { name: 'Profile' }).tap()
  await page.getByRole('tab', { name: 'Soulmate', exact: true }).tap()
  await editOwn(page, 'Juno')
  await choice(page, 'Private').tap()
  const question = page.getByRole('dialog', { name: 'Set to Private' })
  await button(page, 'Publish').tap()
  await expect(question).toContainText('The Bakery on the Moon')
  await question.getByRole('button', { name: 'Cancel' }).tap()
  await expect(question).toBeHidden()
  expect(await visible()).toEqual(['YES', 'YES'])
  await button(page, 'Publish').tap()
  await question.getByRole('button', { name: 'Make Private' }).tap()
  await expect(page.getByText('Saved successfully')).toBeVisible()
  expect(await visible()).toEqual(['NO', 'NO'])
})

test('the form follows a window that becomes narrower and lower; only the keyboard takes its button away', async ({ page, backend }) => {
  await page.setViewportSize({ width: 430, height: 932 })
  await backend.signIn()
  await page.goto('/#/custom-character-info')
  const publish = button(page, 'Publish')
  const edge = () => publish.evaluate((element) => element.getBoundingClientRect().right)
  await expect.poll(edge).toBeGreaterThan(400)
  await page.setViewportSize({ width: 320, height: 568 })
  await expect.poll(edge).toBeLessThanOrEqual(320)
  await page.setViewportSize({ width: 320, height: 420 })
  await expect(publish).toBeInViewport({ ratio: 1 })

  await page.setViewportSize({ width: 430, height: 932 })
  await text(page, 'Introduction').tap()
  await expect(publish).toHaveCount(0)
  await text(page, 'Introduction').blur()
  await expect(publish).toBeInViewport({ ratio: 1 })
})

test('the keyboard leaves the line in sight that is typed in a tall text', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/custom-character-info')
  const introduction = text(page, 'Introduction')
  await introduction.fill('The sea keeps its own hours. '.repeat(34))
  const end = () => introduction.evaluate((area) => area.getBoundingClientRect().bottom)
  await expect.poll(end).toBeLessThanOrEqual(511)
  expect(await end()).toBeGreaterThan(200)
})
