import type { Page } from '@playwright/test'
import { type Backend, expect, test } from './app.ts'
import { fingerOn } from './finger.ts'
import { closeKeyboard } from './softKeyboard.ts'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: typeof name === 'string' })
const next = (page: Page) => button(page, 'Next').tap()
const heading = (page: Page, name: string) => expect(page.locator('h1:not([inert] *)')).toHaveText(name)

async function open(page: Page, backend: Backend) {
  await backend.signIn()
  await page.goto('/#/player-card-coc-creation')
  await heading(page, 'Step 1: Generate Attributes')
}
const portrait = (page: Page) =>
  page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 300, height: 300 })
    canvas.getContext('2d')?.fillRect(0, 0, 300, 300)
    return canvas.toDataURL('image/png').split(',')[1] as string
  })
async function choosePortrait(page: Page) {
  const buffer = Buffer.from(await portrait(page), 'base64')
  await button(page, 'Character Portrait').tap()
  const chooser = page.waitForEvent('filechooser')
  await button(page, 'Album').tap()
  await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer })
  const stored = page.waitForResponse('**/v1/upload')
  await button(page, 'Complete').tap()
  await stored
}

test('an investigator is made, from the first roll to the finished card', async ({ page, backend }) => {
  await open(page, backend)
  await expect(button(page, 'Next')).toBeDisabled()
  await button(page, 'Roll (3/3)').tap()
  await expect(button(page, 'Roll (2/3)')).toBeEnabled()
  await next(page)
  await heading(page, 'Step 2: Define Your Fate')
  await next(page)

  await page.getByRole('textbox', { name: 'Enter Profession' }).fill('Night nurse')
  await button(page, 'Confirm').tap()
  for (const skill of ['Medicine', 'First Aid']) await page.getByRole('checkbox', { name: skill }).tap()
  const ownSkill = page.getByRole('textbox', { name: 'Enter Custom Skill' })
  await ownSkill.fill('Lullabies')
  await page.reload()
  await expect(ownSkill).toHaveValue('Lullabies')
  await next(page)

  await heading(page, 'Step 4: Assign Skill Points')
  const lullabies = page.getByRole('listitem').filter({ hasText: 'Lullabies' })
  const add = lullabies.getByRole('button', { name: 'Add a point' }).first()
  await add.tap()
  await expect(lullabies).toContainText('Lullabies1')
  await add.dispatchEvent('pointerdown')
  await expect(lullabies).toContainText(/Lullabies[3-9]/)
  await add.dispatchEvent('pointerup')
  const points = await lullabies.textContent()
  const { x = 0, y = 0 } = (await add.boundingBox()) ?? {}
  await (await fingerOn(page)).swipe([x + 10, y + 10], [x + 10, y - 30])
  await expect(lullabies).toHaveText(points ?? '')
  await button(page, 'Auto-Balance').tap()
  await next(page)

  await choosePortrait(page)
  await page.getByRole('textbox', { name: 'Enter name' }).fill('Edda')
  await page.getByRole('radio', { name: 'Female' }).tap()
  await page.getByRole('textbox', { name: 'Enter age' }).fill('３1 years')
  await expect(page.getByRole('textbox', { name: 'Enter age' })).toHaveValue('31')
  await closeKeyboard(page)
  await next(page)

  await page.getByRole('textbox', { name: 'Enter Item Name' }).fill('Brass lantern')
  await closeKeyboard(page)
  await next(page)
  await heading(page, 'Step 7: Final Review')
  await expect(page.getByText('What it shows can see the light as well.')).toBeVisible()

  await button(page, 'Create').tap()
  const sent = page.waitForRequest((request) => request.method() === 'POST' && request.url().endsWith('/v1/player/card'))
  await button(page, 'Confirm').tap()
  expect(JSON.parse((await sent).postDataJSON().professionSkill).name).toBe('Night nurse')
  await expect(page.getByText('Saved successfully')).toBeVisible()
  await expect(page.locator('h1')).toHaveCount(0)
})

test('the way back leads through the steps, and keeps what was rolled', async ({ page, backend }) => {
  await open(page, backend)
  await button(page, 'Roll (3/3)').tap()
  await expect(button(page, 'Roll (2/3)')).toBeEnabled()
  const rows = page.getByRole('listitem').filter({ visible: true })
  const rolled = await rows.allTextContents()
  await next(page)
  await heading(page, 'Step 2: Define Your Fate')
  await page.goBack()
  await heading(page, 'Step 1: Generate Attributes')
  await expect(rows).toHaveText(rolled)
  await page.goBack()
  await button(page, 'Save as Draft').tap()
  await expect(page.locator('h1')).toHaveCount(0)
})
