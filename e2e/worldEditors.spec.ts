import type { Page } from '@playwright/test'
import { type Backend, expect, loseReply, test } from './app.ts'

const top = (page: Page) => page.locator('[data-route]').last()
const button = (page: Page, name: string | RegExp) => top(page).getByRole('button', { name })
const text = (page: Page, name: string) => top(page).getByRole('textbox', { name })
const field = (page: Page, name: string) => top(page).getByRole('group', { name, exact: true }).getByRole('button')

/** Each user has three worlds: a published one, a draft, and one that was refused. */
async function edit(page: Page, backend: Backend, world: number) {
  await backend.signIn()
  await page.goto(`/#/world-book-detail?id=w-u${backend.account}-${world}`)
  await button(page, 'Edit').tap()
  await expect(page.getByRole('heading', { name: 'Edit WorldBook' })).toBeVisible()
}
const saves = (page: Page) => {
  const bodies: string[] = []
  page.on('request', (request) => request.url().endsWith('/v1/world/update') && bodies.push(request.postData() ?? ''))
  return bodies
}

test('a world gets a chapter, states and a story from a file, and is published once', async ({ page, backend }) => {
  const saved = saves(page)
  await edit(page, backend, 1)
  await text(page, 'Worldbook Name').fill('The Bakery Moves')

  await field(page, 'Story Chapters').tap()
  await text(page, 'Please enter the chapter content').fill('The bread has legs.')
  await backend.next({ on: '/v1/chapter', broken: true })
  await button(page, 'Complete').dblclick()
  await expect(page.getByRole('status').getByText(/connect/i)).toBeVisible()
  await page.goBack()
  await page.getByRole('dialog').getByRole('button').first().tap()
  await expect(text(page, 'Please enter the chapter content')).toHaveValue('The bread has legs.')
  await button(page, 'Complete').tap()

  await field(page, 'Edit Exploration Status').tap()
  await text(page, 'Status Name').fill('Hungry')
  await button(page, 'Complete').tap()
  await expect(field(page, 'Edit Exploration Status')).toHaveText('Status Management1')

  await backend.next({ on: '/v1/world/upload', delay: 60_000 })
  const story = { name: 'story.txt', mimeType: 'text/plain', buffer: Buffer.from('Once upon a loaf') }
  const upload = async () => {
    const chooser = page.waitForEvent('filechooser')
    await button(page, /Story Text/).tap()
    await (await chooser).setFiles(story)
  }
  await upload()
  await button(page, 'Cancel').tap()
  await upload()
  await expect(page.getByText(/file is being processed/)).toBeVisible()
  await expect(button(page, 'story.txt')).toBeVisible()

  await backend.readLate(2000)
  await button(page, 'Publish').dblclick()
  const statement = page.getByRole('dialog')
  for (const agreement of await statement.getByRole('checkbox').all()) await agreement.tap()
  await statement.getByRole('button').last().dblclick()
  await expect(top(page).getByRole('heading', { level: 1 })).toHaveText('The Bakery Moves')
  expect(saved).toHaveLength(1)
  await button(page, 'Edit').tap()
  await expect(text(page, 'Worldbook Name')).toHaveValue('The Bakery Moves')
})

test('a chapter that the back end is still saving stands on its page when that is opened again', async ({ page, backend }) => {
  const world = { mode: 'DND', draft: 'YES', name: 'Ferry', language: 'ENGLISH', copyright: 'UNKNOWN', labels: [], labelNames: [] }
  const { data } = await (await backend.write('POST', '/v1/world/save', world)).json()
  await backend.signIn()
  await page.goto(`/#/world-book-detail?id=${data.id}`)
  await button(page, 'Edit').tap()
  await field(page, 'Story Chapters').tap()
  const content = text(page, 'Please enter the chapter content')
  await content.fill('The ferry leaves')
  await backend.readLate(2000)
  await backend.next({ on: '/v1/chapter/save', delay: 4000 })
  await loseReply(page, /chapter\/save/, 300)
  await button(page, 'Complete').tap()
  await expect(page.getByRole('status').getByText(/connect/i)).toBeVisible()
  await page.goBack()
  await page.getByRole('dialog').getByRole('button', { name: 'Discard' }).tap()
  await field(page, 'Story Chapters').tap()
  await expect(content).toHaveValue('The ferry leaves')
})

test('a draft is kept when its author leaves', async ({ page, backend }) => {
  await edit(page, backend, 2)
  await expect(button(page, 'Publish')).toBeDisabled()
  await text(page, 'Introduction').fill('The tide gives back.')
  await button(page, /Unselected/).tap()
  await page.locator('[data-route="/world-book-dm-select"]').getByRole('radio').first().tap()
  await button(page, 'Complete').tap()
  await backend.next({ on: '/v1/world/update', code: 1001, msg: 'Not now' })
  await page.goBack()
  await page.getByRole('dialog').getByRole('button', { name: 'Save & Exit' }).tap()
  await expect(page.getByRole('status').getByText('Not now')).toBeVisible()
  await expect(text(page, 'Introduction')).toHaveValue('The tide gives back.')
  await button(page, 'Save Draft').tap()
  await expect(page.getByRole('heading', { name: 'Edit WorldBook' })).toHaveCount(0)
  await expect(top(page).getByText('The tide gives back.')).toBeVisible()
})
