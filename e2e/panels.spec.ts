import type { Locator, Page } from '@playwright/test'
import { Backend, expect, test } from './app.ts'
import { fingerOn, type Point } from './finger.ts'
import { fakeShell } from './shell.ts'

// The forms that lie on a panel over their picture. Fields fill most of them, so most scrolls begin on one.

const top = (page: Page) => page.locator('[data-route]').last()
const handle = (page: Page) => top(page).getByRole('slider', { name: 'Panel height' })
const middleOf = async (view: Locator): Promise<Point> => {
  const { x, y, width, height } = (await view.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 }
  return [x + width / 2, y + height / 2]
}

async function continueWorld(page: Page, backend: Backend) {
  await backend.signIn()
  await page.addInitScript(() => {
    const store = JSON.parse(localStorage.getItem('store') ?? '{}')
    localStorage.setItem('store', JSON.stringify({ ...store, creation_noticed_key: true }))
  })
  await page.goto('/#/creation-center-entrance')
  await page.getByRole('button', { name: /^Worldbook/ }).tap()
  await page.getByRole('dialog').getByRole('button', { name: 'Yes', exact: true }).tap()
  await expect(top(page)).toHaveAttribute('data-route', '/coc-world-book-edit')
}
const forms = {
  'a character': (page: Page) => page.goto('/#/creation-character-v2'),
  'a sandbox': (page: Page) => page.goto('/#/creation-sandbox'),
  'an Enigma world': continueWorld,
}
/** Where the form and its panel stand once both are at rest. */
async function resting(page: Page) {
  const read = () =>
    handle(page).evaluate((slider) => {
      const form = slider.nextElementSibling?.firstElementChild
      return { panel: Math.round(slider.getBoundingClientRect().top), form: Math.round(form?.scrollTop ?? Number.NaN) }
    })
  let last = await read()
  await expect(async () => {
    const before = last
    await page.waitForTimeout(400)
    last = await read()
    expect(last).toEqual(before)
  }).toPass()
  return last
}

for (const [what, open] of Object.entries(forms))
  test(`the form of ${what} scrolls wherever a finger begins, and shows its field again for the next letter`, {
    tag: '@olderPhones',
  }, async ({ page, backend }) => {
    await backend.signIn()
    await open(page, backend)
    const field = top(page).getByRole('textbox').first()
    await field.tap()
    await page.keyboard.type('Fo')
    const finger = await fingerOn(page)
    for (let swipe = 0; swipe < 2; swipe++) {
      const before = await resting(page)
      const fields = await Promise.all((await top(page).getByRole('textbox').all()).map(middleOf))
      const [x, y] = fields.findLast(([, y]) => y > 250 && y < 480) ?? [200, 400]
      await finger.swipe([x, y], [x, y - 220])
      const after = await resting(page)
      expect(after.panel).toBe(before.panel)
      expect(after.form).toBeGreaterThan(before.form + 120)
    }
    await expect(field).not.toBeInViewport()
    await page.keyboard.type('g')
    await expect(field).toBeInViewport({ ratio: 1 })
  })

test('a finger or mouse that marks text in a form leaves the panel where it is', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/creation-sandbox')
  const name = top(page).getByRole('textbox').first()
  await name.fill('The sea keeps its own hours')
  const before = await resting(page)
  expect(before.form).toBe(0)
  const [x, y] = await middleOf(name)
  await page.mouse.move(x - 100, y)
  await page.mouse.down()
  await page.mouse.move(x - 60, y + 80, { steps: 8 })
  await page.mouse.up()
  expect(await resting(page)).toEqual(before)
  expect(await page.evaluate(() => `${getSelection()}`)).not.toBe('')
  await (await fingerOn(page)).swipe([x - 60, y], [x - 30, y + 120])
  expect(await resting(page)).toEqual(before)
})

test('on a computer, a field is typed into after one click, and keeps the focus while its text is marked', async ({ browser, baseURL }) => {
  const page = await browser.newPage({ baseURL, viewport: { width: 1280, height: 800 }, hasTouch: false, isMobile: false })
  await new Backend(page).signIn()
  await page.goto('/#/creation-sandbox')
  const name = top(page).getByRole('textbox').first()
  await resting(page)
  const press = async ([x, y]: Point, [dx, dy]: Point) => {
    await page.mouse.move(x, y)
    await page.mouse.down()
    await page.mouse.move(x + dx, y + dy, { steps: 5 })
    await page.waitForTimeout(100)
    await page.mouse.up()
  }
  await press(await middleOf(name), [0, 0])
  await page.keyboard.type('The sea')
  await expect(name).toHaveValue('The sea')
  await resting(page)
  await press(await middleOf(name), [-20, -60])
  await page.keyboard.type('Tides')
  await expect(name).toHaveValue('Tides')
  await page.close()
})

test('whoever marks text neither closes its sheet nor leaves the page', async ({ page, backend }) => {
  await backend.signIn()
  await page.addInitScript(fakeShell, { platform: 'ios' } as const)
  await page.goto('/#/character-chat?id=hana')
  await backend.next({ on: 'message', data: 'Wrong words', delay: 50 })
  await page.locator('[data-chat-input] textarea').fill('Hello')
  await page.getByRole('button', { name: 'Send' }).tap()
  await page.locator('li').getByText('Wrong words').click({ button: 'right' })
  await page.getByRole('menuitem', { name: 'Edit' }).tap()
  const field = page.getByRole('dialog').getByRole('textbox')
  await expect(field).toBeFocused()
  await expect(top(page)).toHaveAttribute('data-phase', 'open')
  await field.selectText()
  const { x = 0, y = 0 } = (await field.boundingBox()) ?? {}
  const finger = await fingerOn(page)
  for (const to of [
    [x, y + 130],
    [x + 200, y + 10],
  ] as const) {
    await finger.swipe([x - 10, y + 5], to)
    await page.waitForTimeout(400)
    await expect(field).toBeInViewport()
  }
})

test('a panel rises for a field that got the focus in a long press, though the press ends as a drag', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/creation-sandbox')
  const name = top(page).getByRole('textbox').first()
  const { panel } = await resting(page)
  const finger = await fingerOn(page)
  await finger.press(await middleOf(name))
  await name.focus()
  await finger.cancel()
  expect((await resting(page)).panel).toBeLessThan(panel - 100)
})

test('the panel moves by its handle, and by a form that is at its beginning; a long text is read in its field', {
  tag: '@olderPhones',
}, async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/creation-sandbox')
  const axioms = top(page).getByRole('textbox', { name: 'Sandbox Axioms' })
  await axioms.fill('The sea keeps its own hours.\n'.repeat(30))
  const finger = await fingerOn(page)
  const move = async (from: Point, distance: number) => {
    await finger.swipe(from, [from[0], from[1] + distance])
    return resting(page)
  }
  const open = await resting(page)
  const textPlace = () => axioms.evaluate(({ scrollTop }) => scrollTop)
  const atEnd = await textPlace()
  expect(await move(await middleOf(axioms), 80)).toEqual(open)
  const read = await textPlace()
  expect(read).toBeLessThan(atEnd - 50)

  await top(page)
    .locator('[role=slider] + *')
    .evaluate(({ firstElementChild }) => firstElementChild?.scrollTo(0, 0))
  const lower = await move([200, open.panel + 60], 200)
  expect(lower.panel).toBeGreaterThan(open.panel + 100)
  await expect(axioms).not.toBeFocused()
  expect(await move(await middleOf(handle(page)), -200)).toEqual({ panel: open.panel, form: 0 })
  expect(await textPlace()).toBe(read)
})

test('the options of a chat are flicked away to the right, wherever the finger begins', { tag: '@olderPhones' }, async ({
  page,
  backend,
}) => {
  await backend.signIn()
  await page.goto('/#/character-chat?id=nova-quill')
  const options = page.getByRole('dialog', { name: 'Chat options' })
  const finger = await fingerOn(page)
  for (const part of ['Memory Settings', 'Reset Chat']) {
    await top(page).getByRole('button', { name: 'Chat options' }).tap()
    await expect(top(page)).toHaveAttribute('data-phase', 'open')
    const { x = 0, y = 0 } = (await options.getByRole('button', { name: part }).boundingBox()) ?? {}
    await finger.swipe([x + 30, y + 30], [x + 250, y + 40])
    await expect(options).toHaveCount(0)
  }
})
