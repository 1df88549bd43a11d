import type { Locator, Page } from '@playwright/test'
import { expect, test } from './app.ts'
import { fingerOn } from './finger.ts'
import { keyboardKinds, softKeyboard, type Typist } from './softKeyboard.ts'

const edges = async (part: Locator) => {
  const { y, height } = (await part.boundingBox()) ?? { y: Number.NaN, height: 0 }
  return { top: Math.round(y), bottom: Math.round(y + height) }
}
/** Returns the value once it does not change any more. */
async function resting<T>(read: () => Promise<T>) {
  let last = await read()
  await expect(async () => {
    const before = JSON.stringify(last)
    await new Promise((done) => setTimeout(done, 200))
    last = await read()
    expect(JSON.stringify(last)).toBe(before)
  }).toPass()
  return last
}

/** Begins a word as Japanese keyboards do, and Android's in all languages. */
async function compose(page: Page, text: string) {
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length })
}

const bars = { top: 40, bottom: 34 }
const phones = [
  { name: 'a phone', viewport: { width: 393, height: 852 } },
  { name: 'an unfolded phone', viewport: { width: 673, height: 841 } },
]
async function openTextStep(page: Page) {
  await page.goto('/#/world-book-create')
  for (const name of ['Today', 'Cosy', 'Next']) await page.getByRole('button', { name, exact: true }).tap()
  return page.locator('textarea:not([inert] *)')
}
for (const { name, viewport } of phones)
  test.describe(`on ${name}`, () => {
    test.use({ viewport })
    for (const kind of keyboardKinds)
      test(`a chat at its end stands between the status bar and the keyboard: ${kind}`, async ({ page, backend }) => {
        await backend.signIn()
        const keyboard = await softKeyboard(page, kind)
        const devtools = await page.context().newCDPSession(page)
        await devtools.send('Emulation.setSafeAreaInsetsOverride', { insets: bars })
        await page.goto('/#/character-chat?id=nova-quill')
        const input = page.locator('[data-chat-input] textarea')
        const last = page.locator('li [dir=auto]').last()
        await expect(last).toContainText('You were supposed to be taller')
        const places = async () => {
          const [back, line, field] = [await edges(page.getByRole('button', { name: 'Back' })), await edges(last), await edges(input)]
          return { back: back.top, field: field.bottom, gap: field.top - line.bottom, width: (await input.boundingBox())?.width }
        }
        const before = await resting(places)
        expect(before.back).toBeGreaterThanOrEqual(bars.top)
        expect(before.field).toBe(viewport.height - bars.bottom - 10)

        await input.tap()
        await expect.poll(places).toEqual({ ...before, field: keyboard - 10 })
        await input.blur()
        await expect.poll(places).toEqual(before)
      })
  })

test.describe('on the smallest phone', () => {
  test.use({ viewport: { width: 320, height: 568 } })
  for (const kind of keyboardKinds)
    test(`a tap reaches its button over the open keyboard, which a swipe leaves open: ${kind}`, async ({ page, backend }) => {
      await backend.signIn()
      const keyboard = await softKeyboard(page, kind)
      const field = await openTextStep(page)
      await field.tap()
      await field.fill('The tide brings back what people have forgotten.')
      const next = page.getByRole('button', { name: 'Next', exact: true })
      await expect.poll(async () => (await edges(next)).bottom).toBeLessThan(keyboard)
      const title = page.getByRole('heading', { level: 2 }).first()
      const { x = 0, y = 0 } = (await title.boundingBox()) ?? {}
      await (await fingerOn(page)).swipe([x + 20, y + 10], [x + 20, y + 100])
      await expect(field).toBeFocused()
      await next.tap()
      await expect(page.getByRole('textbox', { name: /name/i })).toBeVisible()
      await expect.poll(async () => (await edges(next)).bottom).toBeGreaterThan(keyboard)
    })

  test('a new field that unfolds while one types stands above the keyboard and the main button', async ({ page, backend }) => {
    await backend.signIn()
    await softKeyboard(page, 'iPhone app')
    await page.goto(`/#/world-book-detail?id=w-u${backend.account}-3`)
    for (const name of [/^Edit/, /2 chapters written/, 'Add Chapter', 'Add Location']) await page.getByRole('button', { name }).last().tap()
    await page.getByRole('textbox', { name: 'Location Name' }).tap()
    await compose(page, 'みな')
    const field = page.getByRole('textbox', { name: 'Point 1 Label' })
    await page.getByRole('button', { name: 'Add Discovery Point' }).tap()
    await expect(field).toBeFocused()
    const note = page.getByText('Still to do').last()
    expect(await resting(async () => (await edges(note)).top - (await edges(field)).bottom)).toBeGreaterThan(12)
  })

  test('the button for the next option stands above the keyboard while one is typed', async ({ page, backend }) => {
    await backend.signIn()
    const keyboard = await softKeyboard(page, 'iPhone app')
    await page.goto('/#/format_output')
    await page.getByRole('button', { name: 'Field Type *' }).tap()
    await page.getByRole('radio', { name: 'Option' }).tap()
    await page.getByRole('button', { name: 'Save' }).last().tap()
    const add = page.getByRole('button', { name: 'Add Option' })
    await add.tap()
    await expect(page.getByRole('textbox').last()).toBeFocused()
    expect(await resting(async () => (await edges(add)).bottom)).toBeLessThan(keyboard)
  })

  test('the page follows a card that is added, up to the button for the next one', async ({ page, backend }) => {
    await backend.signIn()
    await softKeyboard(page, 'iPhone app')
    await page.goto(`/#/world-book-detail?id=w-u${backend.account}-1`)
    await page.getByRole('button', { name: 'Edit' }).tap()
    await page.getByRole('group', { name: 'Edit Exploration Status' }).getByRole('button').tap()
    const add = page.getByRole('button', { name: /Additional Status/ })
    const complete = page.getByRole('button', { name: 'Complete' })
    for (const count of [2, 3]) {
      await page.getByRole('textbox', { name: 'Status Name' }).last().tap()
      await add.tap()
      await expect(add).toContainText(`(${count}/5)`)
      expect(await resting(async () => (await edges(complete)).top - (await edges(add)).bottom)).toBeGreaterThan(24)
    }
  })

  test('a tip opens beside its icon, which moves as the keyboard closes', async ({ page, backend }) => {
    await backend.signIn()
    await softKeyboard(page, 'iPhone app')
    await page.goto('/#/format_output')
    await page.getByRole('textbox').last().tap()
    const icon = page.getByRole('button', { name: /^When this is off/ })
    const before = await resting(() => edges(icon))
    await icon.tap()
    const { top } = await resting(() => edges(icon))
    expect(top).not.toBe(before.top)
    expect(Math.abs((await edges(page.getByRole('note'))).bottom - top)).toBeLessThan(15)
  })
})

test('in a quest, the input comes down to the keyboard', async ({ page, backend }) => {
  await backend.signIn()
  const keyboard = await softKeyboard(page, 'iPhone app')
  await page.goto('/#/world-book-dnd-chat?id=dragon-over-harrowmere&mode=DND')
  const input = page.locator('[data-chat-input] textarea')
  const place = async () => (await edges(input)).bottom
  await expect.poll(place).toBe(852 - 56)
  await input.tap()
  await expect.poll(place).toBe(keyboard - 10)
})

test("another app's keyboard moves nothing", async ({ page, backend }) => {
  await backend.signIn()
  await softKeyboard(page, 'iPhone app')
  await page.goto('/#/character-chat?id=nova-quill')
  const input = page.locator('[data-chat-input]')
  const before = await resting(() => edges(input))
  await page.evaluate(() => (window as unknown as Typist).cover(336))
  expect(await resting(() => edges(input))).toEqual(before)
})

test('the menu of a message opens where the message lies once the keyboard has gone', async ({ page, backend }) => {
  await backend.signIn()
  await softKeyboard(page, 'iPhone app')
  await page.goto('/#/character-chat?id=nova-quill')
  const message = page.locator('[data-route="/character-chat"] li [dir=auto]').last()
  await expect(message).toContainText('You were supposed to be taller')
  const closed = await resting(() => edges(message))
  await page.locator('[data-chat-input] textarea').tap()
  const opened = await resting(() => edges(message))
  expect(opened).not.toEqual(closed)
  await message.click({ button: 'right' })
  await expect(page.getByRole('menu')).toBeVisible()
  expect(await edges(page.locator('[data-route="message-menu"] [dir=auto]'))).toEqual(await resting(() => edges(message)))
})

test('a window that makes room after the keyboard was announced is not shortened twice', async ({ page, backend }) => {
  await backend.signIn()
  const keyboard = await softKeyboard(page, 'covered Android app')
  await page.goto('/#/character-chat?id=nova-quill')
  const input = page.locator('[data-chat-input] textarea')
  await input.tap()
  const place = async () => (await edges(input)).bottom
  await expect.poll(place).toBe(keyboard - 10)
  await page.setViewportSize({ width: 393, height: keyboard })
  expect(await resting(place)).toBe(keyboard - 10)
})

test('the next field stands above the open keyboard, too', async ({ page, backend }) => {
  await backend.signIn()
  const keyboard = await softKeyboard(page, 'iPhone app')
  await page.goto('/#/format_output')
  await page.getByRole('button', { name: 'Description', exact: true }).tap()
  await page.getByRole('textbox', { name: 'Field Name' }).last().tap()
  const next = page.getByRole('textbox', { name: 'Description' })
  await expect.poll(async () => (await edges(next)).top).toBeLessThan(keyboard)
  await next.tap()
  await expect.poll(async () => (await edges(next)).bottom).toBeLessThan(keyboard)
})

test('a field can be emptied while a word is being composed', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/search')
  const field = page.getByRole('textbox')
  await field.tap()
  await compose(page, 'にほ')
  await page.getByRole('button', { name: 'Clear' }).tap()
  await expect(field).toHaveValue('')
  await page.keyboard.type('Fox')
  await expect(field).toHaveValue('Fox')
})

test('the page stays where the user has scrolled to when they leave a word for another field', { tag: '@olderPhones' }, async ({
  page,
  backend,
}) => {
  await backend.signIn()
  await softKeyboard(page, 'iPhone app')
  await page.goto('/#/custom-character-info')
  const line = page.getByRole('textbox', { name: 'Opening Line' })
  await page.getByRole('textbox', { name: 'Name', exact: true }).tap()
  await compose(page, 'みな')
  const finger = await fingerOn(page)
  const place = () => resting(() => edges(line))
  for (let swipe = 0; swipe < 2; swipe++) {
    await place()
    await finger.swipe([20, 400], [20, 180])
  }
  const before = await place()
  await line.tap()
  await expect(line).toBeFocused()
  expect(await place()).toEqual(before)
})

test('a word that is too long for its place in a full field leaves what stands behind it', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/search')
  const field = page.getByRole('textbox')
  await field.tap()
  await field.fill(`${'a'.repeat(30)}${'z'.repeat(30)}`)
  await field.evaluate((input: HTMLInputElement) => input.setSelectionRange(30, 30))
  await compose(page, 'にほんごで')
  await page.getByRole('search').tap({ position: { x: 10, y: 10 } })
  await page.keyboard.type('.')
  await expect(field).toHaveValue(`${'a'.repeat(30)}にほんご${'z'.repeat(30)}`)
})

const longText = 'The sea keeps its own hours.\n'.repeat(40)
/** The lower end of the text in a field. */
const endOfText = (field: Locator) =>
  field.evaluate(
    (area) =>
      area.getBoundingClientRect().top + area.scrollHeight - area.scrollTop - Number.parseFloat(getComputedStyle(area).paddingBottom),
  )
const writings = {
  'a form whose field grows': async (page: Page) => {
    await page.goto('/#/custom-character-info')
    return page.getByRole('textbox', { name: 'Introduction' })
  },
  'a page whose field scrolls': openTextStep,
}
for (const [name, open] of Object.entries(writings))
  test(`the line that is typed stays in sight: ${name}`, async ({ page, backend }) => {
    await backend.signIn()
    const keyboard = await softKeyboard(page, 'Safari')
    const field = await open(page)
    await field.fill(longText)
    const bar = page.getByRole('button', { name: 'Next', exact: true })
    const room = async () => ((await bar.count()) ? (await edges(bar)).top : keyboard)
    const isInSight = async () => (await endOfText(field)) <= (await room()) && (await endOfText(field)) > 150
    await expect.poll(isInSight).toBe(true)
    for (let line = 0; line < 5; line++) {
      await page.keyboard.type('And then\n')
      await expect.poll(isInSight).toBe(true)
    }
  })
