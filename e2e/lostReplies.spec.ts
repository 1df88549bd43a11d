/*
 * Breaks the connection around a write and checks that the thing written exists once, is paid for
 * once and is shown. The tests act through the page and then read stored records through
 * `backend`, so the screen and the stored state are checked apart. The break is a lost reply,
 * dropped sockets or a reload of the page. Order matters: delays and routes are set up before the
 * tap that sends the request, and balances are read before anything is spent. The helpers
 * `drawPicture`, `writeCharacter` and `loseChapter` bring the page to the state from which a test
 * goes on.
 */
import type { Page } from '@playwright/test'
import { Backend, expect, loseReply, test } from './app.ts'
import { closeKeyboard } from './softKeyboard.ts'

/**
 * Locators are looked up anew at each use, so a `top(page)` kept in a constant follows navigation
 * to whichever layer is last at that moment.
 */
const top = (page: Page) => page.locator('[data-route]').last()
const button = (page: Page, name: string | RegExp) => top(page).getByRole('button', { name })
const text = (page: Page, name: string) => top(page).getByRole('textbox', { name, exact: true })
/**
 * Searches the whole page, unlike `button` and `text`, which stay within the last layer.
 */
const choice = (page: Page, name: string) => page.getByRole('radio', { name, exact: true })
/**
 * Accepts any text that contains "connect", in either case. `last()` keeps several matches from
 * failing the strict check.
 */
const notConnected = (page: Page) => expect(page.getByText(/connect/i).last()).toBeVisible()
/**
 * Adds both counters, so that a charge shows up whichever of them it is taken from.
 */
const sheets = async (backend: Backend) => {
  const { photoPaper } = await backend.read('/v1/user')
  return photoPaper.limitedCount + photoPaper.permanentCount
}

/**
 * Needs the creation form on top. It returns right after the tap on Summon, so that callers can
 * break the connection while the picture is still being made; whoever needs the picture waits for
 * 'Change avatar'.
 */
async function drawPicture(page: Page) {
  await button(page, /Tap to generate/).tap()
  await page.getByRole('button', { name: 'Generate Image' }).tap()
  await top(page).getByRole('radio', { name: 'Night ink' }).tap()
  await text(page, 'Image Description').fill('A pilot with silver hair')
  await button(page, 'Summon').tap()
}

async function writeCharacter(page: Page) {
  // Two buttons carry this label: the first fills the name, the last the opening line. Each wait
  // sees to it that the text has arrived before the next step.
  await button(page, 'Write with AI').first().tap()
  await expect(text(page, 'Name')).not.toHaveValue('')
  await button(page, 'Write with AI').last().tap()
  await expect(text(page, 'Opening Line')).not.toHaveValue('')
  // Replaces the generated name with a known one, by which `charactersMade` finds the character.
  // Done earlier, it could be overwritten by the generated name.
  await text(page, 'Name').fill('Ada')
  await choice(page, 'Fantasy').tap()
  await choice(page, 'Original').tap()
  await choice(page, 'Private').tap()
}
/** The characters that exist on the back end afterwards. */
async function charactersMade(backend: Backend): Promise<Record<string, unknown>[]> {
  const { list } = await backend.read('/v1/ai/role/page?pageNum=1&pageSize=10')
  // The prefix also catches a second copy under a longer name such as "Ada 2", which would then
  // fail the comparison with `[ada]`.
  return list.filter(({ aiName }: { aiName: string }) => aiName.startsWith('Ada'))
}
/**
 * Compared as `[ada]`, this checks the number as well as the name: no character and two characters
 * both fail.
 */
const ada = expect.objectContaining({ aiName: 'Ada' })

test('a picture whose acceptance is lost reaches its form, and the character made with it is there once', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/creation-character-v2')
  const before = await sheets(backend)
  // Keeps the picture from being finished before the sockets are dropped.
  await backend.next({ on: 'ai_call', delay: 1500 })
  await drawPicture(page)
  // The lower balance shows that the back end has accepted the request. Only then are the sockets
  // dropped, so the request itself is not what gets lost.
  await expect.poll(() => sheets(backend)).toBe(before - 1)
  await backend.dropSockets()
  await expect(button(page, 'Change avatar')).toBeVisible({ timeout: 20_000 })
  // A picture requested twice would have left `before - 2`.
  expect(await sheets(backend)).toBe(before - 1)

  await writeCharacter(page)
  // Publish is tapped once only, so the success message has to come although the reply to that tap
  // never arrives.
  await loseReply(page, /ai\/role\/complete/)
  await button(page, 'Publish').tap()
  await expect(page.getByText('Created successfully')).toBeVisible()
  await expect(top(page)).toHaveAttribute('data-route', '/character-chat')
  expect(await charactersMade(backend)).toEqual([ada])
})

for (const what of ['whose reply is lost', 'with which the app ends'])
  test(`a map ${what} is shown, and paid for once`, async ({ page, backend }) => {
    await backend.signIn()
    const before = await sheets(backend)
    const chapter = top(page).getByRole('article').first()
    const open = async () => {
      await page.goto(`/#/world-book-detail?id=w-u${backend.account}-3`)
      // A `goto` that changes only the hash does not load the document again. The reload does, and
      // in the second call of `open` it is what ends the running app.
      await page.reload()
      await button(page, 'Edit').tap()
      await button(page, /2 chapters written/).tap()
    }
    const create = async () => {
      await chapter.getByRole('button', { name: /Tap to Create/ }).tap()
      await page.getByRole('dialog').getByRole('button', { name: 'Create Now' }).tap()
    }
    const isLost = what === 'whose reply is lost'
    if (isLost) await loseReply(page, /chapter\/map\/by-id/)
    await open()
    await create()
    // A map costs four sheets. The charge is awaited so that the app does not end before the
    // request has been accepted.
    await expect.poll(() => sheets(backend)).toBe(before - 4)
    if (!isLost) await open()
    const drawn = chapter.getByRole('button', { name: 'Change Location View' })
    // A slow computer may open the list only after the map is there.
    await expect(drawn.or(chapter.getByRole('button', { name: /Tap to Create/ }))).toBeVisible()
    // If the map is not shown yet, it is requested a second time. The last check demands that this
    // costs nothing more: `before - 4`, not `before - 8`.
    if (!isLost && !(await drawn.isVisible())) await create()
    await expect(drawn).toBeVisible()
    expect(await sheets(backend)).toBe(before - 4)
  })

test('a picture and a character that were on their way when the app ended are there once', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/creation-character-v2')
  const before = await sheets(backend)
  await backend.next({ on: 'ai_call', delay: 3000 })
  await drawPicture(page)
  await expect.poll(() => sheets(backend)).toBe(before - 1)
  // The reload discards what the app holds in memory, while the delay of three seconds keeps the
  // picture unfinished.
  await page.reload()
  await expect(button(page, 'Change avatar')).toBeVisible({ timeout: 20_000 })
  expect(await sheets(backend)).toBe(before - 1)

  await writeCharacter(page)
  // The back end gets the request, but the handler neither fulfils nor aborts it, so the page
  // waits until it is reloaded. With `times: 1` a request sent after the reload is answered
  // normally.
  await page.route(/ai\/role\/complete/, async (route) => void (await route.fetch()), { times: 1 })
  await button(page, 'Publish').tap()
  // The reload must not come before the character is stored, or the test would cover a request
  // that never arrived.
  await expect.poll(() => charactersMade(backend)).toEqual([ada])
  await page.reload()
  await expect(page.getByText('Created successfully')).toBeVisible({ timeout: 15_000 })
  // An empty name shows that the form was cleared, so the same character is not offered for
  // publishing again.
  await expect(text(page, 'Name')).toHaveValue('')
  expect(await charactersMade(backend)).toEqual([ada])
})

test('a second device leaves a picture to the one that has requested it', async ({ page, backend, browser }) => {
  const tablet = await browser.newPage()
  // Gives the second page the same account and token, so that both devices belong to one user.
  // This has to happen before `signIn`.
  const onTablet = Object.assign(new Backend(tablet), { account: backend.account, token: backend.token })
  await onTablet.signIn()
  await tablet.goto('/')
  await tablet.waitForTimeout(5000)
  await backend.signIn()
  await page.goto('/#/creation-character-v2')
  // Read before the picture is requested. One save must raise it by exactly one; a second copy
  // stored by the tablet would make it two.
  const { total } = await backend.read('/v1/album/page?pageNum=1&pageSize=10&dream=false')
  await drawPicture(page)
  await expect(button(page, 'Change avatar')).toBeVisible({ timeout: 20_000 })
  await button(page, 'Save to My Keepsakes').tap()
  await expect(page.getByText('Saved successfully')).toBeVisible()
  expect((await backend.read('/v1/album/page?pageNum=1&pageSize=10&dream=false')).total).toBe(total + 1)
  await tablet.close()
})

/** The back end carries out the next request to this address. Then the connection is lost, until the returned function is called. */
async function cutAfter(page: Page, address: RegExp) {
  let isCut = false
  const requests = /\/v1\//
  await page.route(requests, async (route) => {
    // Only a POST triggers the cut, so reading from the same address beforehand does no harm.
    const isLast = !isCut && route.request().method() === 'POST' && address.test(route.request().url())
    if (!isLast && !isCut) return route.continue()
    // Waits for the back end's answer before aborting, so the work is done by the time the page
    // sees a failure. `isCut` is set only afterwards, so other requests that start meanwhile still
    // pass.
    if (isLast) await route.fetch()
    isCut = true
    await route.abort()
  })
  return () => page.unroute(requests)
}

test('a character for which the back end needs long is there once, though its request breaks off and is sent again', async ({
  page,
  backend,
}) => {
  await backend.signIn()
  await page.goto('/#/creation-character-v2')
  await drawPicture(page)
  await expect(button(page, 'Change avatar')).toBeVisible({ timeout: 20_000 })
  await writeCharacter(page)
  await backend.next({ on: '/v1/ai/role/complete', delay: 8000 })
  await loseReply(page, /ai\/role\/complete/, 300)
  await button(page, 'Publish').tap()
  const sent = Date.now()
  await notConnected(page)
  // Counts from the first tap: if the message took one second, six remain. The second tap thus
  // falls at about 7 s, while the back end is still busy with the first request until 8 s.
  await page.waitForTimeout(sent + 7000 - Date.now())
  await button(page, 'Publish').tap()
  await expect(page.getByText('Created successfully')).toBeVisible()
  // At 10 s the delayed first request is finished too, so a second character made by it would be
  // in the list.
  await page.waitForTimeout(sent + 10_000 - Date.now())
  expect(await charactersMade(backend)).toEqual([ada])
})

test('a character that was sent again after other changes is there once, with all of them', async ({ page, backend }) => {
  // Mixes kinds of quotation marks, scripts, an emoji and blank lines, so that a text changed on
  // its way to the back end or back would not match.
  const story = '“Where to?” she asked. 🌙\n\n她说：“渡船在黄昏离开。”\n\n「一緒に行こう」と彼女は言った。'
  await backend.signIn()
  await backend.readLate(350)
  await page.goto('/#/creation-character-v2')
  await drawPicture(page)
  await expect(button(page, 'Change avatar')).toBeVisible({ timeout: 20_000 })
  await writeCharacter(page)
  await text(page, 'Backstory').fill(story)
  await text(page, 'Public Profile').fill(story)
  const editable = top(page).getByRole('switch', { name: 'Editable Replies' })
  // The switch is tapped once before each attempt, so the second attempt carries another value
  // than the stored first one.
  await editable.tap()
  const connect = await cutAfter(page, /ai\/role\/complete/)
  await button(page, 'Publish').tap()
  await notConnected(page)
  // Saving the picture below needs the back end, so the connection has to be back first.
  await connect()
  await button(page, 'Save to My Keepsakes').tap()
  await expect(page.getByText('Saved successfully')).toBeVisible()
  await editable.tap()
  await text(page, 'Public Profile').fill(`${story}\n\nAt dusk.`)
  await closeKeyboard(page)
  await button(page, 'Publish').tap()
  await expect(page.getByText('Created successfully')).toBeVisible()
  // The labels and the fields are crossed: 'Backstory' is stored as `lore`, and 'Public Profile'
  // as `backStory`. Only the latter was extended after the lost reply.
  const expected = { aiName: 'Ada', lore: story, backStory: `${story}\n\nAt dusk.`, chatEditable: 'YES' }
  await expect.poll(() => charactersMade(backend)).toEqual([expect.objectContaining(expected)])
})

test('a new world whose story was corrected after its reply was lost is there once', async ({ page, backend }) => {
  // The steps of the form can be in the document together; leaving out everything inside an inert
  // element finds the field of the current one.
  const field = top(page).getByRole('textbox').and(page.locator(':not([inert] *)'))
  const write = async (story: string) => {
    await field.fill(story)
    await closeKeyboard(page)
    await button(page, 'Next').tap()
  }
  await backend.signIn()
  await page.goto('/#/world-book-create')
  await button(page, 'Today').tap()
  await button(page, 'Horror').tap()
  await button(page, 'Next').tap()
  await write('The ferry leaves.\n\n“走吧。” 🌙')
  await write('Ferry')
  // Set up just before the third text, because the tap on Next after it is what sends the world.
  const connect = await cutAfter(page, /world\/save/)
  await write('「船」')
  await notConnected(page)
  await connect()
  // Goes back from the third step to the second and from there to the first, where the story is.
  for (const _step of [3, 2]) await top(page).getByRole('button', { name: 'Back', exact: true }).tap()
  await write('The ferry leaves at dusk.\n\n“走吧。” 🌙')
  // The name and the third text are still filled in, so Next alone passes these steps, and the
  // second tap sends the world again.
  await button(page, 'Next').tap()
  await button(page, 'Next').tap()
  await expect(top(page)).toHaveAttribute('data-route', '/world-book-edit')
  const { list } = await backend.read('/v1/world/draft?pageNum=1&pageSize=5')
  const story = expect.objectContaining({ content: 'The ferry leaves at dusk.\n\n“走吧。” 🌙' })
  const made = list.filter(({ name }: { name: string }) => name === 'Ferry')
  // Checks one world with one chapter. A correction stored as a further chapter would fail as well
  // as a second world.
  expect(made).toEqual([expect.objectContaining({ introduction: '「船」', storyChapters: [story] })])
})

test('a folder whose reply was lost is announced and shown after its sheet has closed', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/group_management?source_key=AI_ROLE&role_type_key=NORMAL')
  await button(page, 'New Group').tap()
  await page.getByRole('textbox').fill('Tales 🌙')
  const connect = await cutAfter(page, /group\/create/)
  await button(page, 'Confirm').tap()
  await notConnected(page)
  // The sheet is closed while the connection is still cut. Confirm is not tapped again, so the app
  // has to find out by itself that the folder was made.
  await page.goBack()
  await connect()
  await backend.dropSockets()
  await expect(page.getByText('Created successfully')).toBeVisible({ timeout: 20_000 })
  await expect(page.getByText('Tales 🌙')).toHaveCount(1)
})

/**
 * Locators are strict, so a tap or a check on this one fails as soon as the group holds more than
 * one button.
 */
const chapterField = (page: Page) => top(page).getByRole('group', { name: 'Story Chapters' }).getByRole('button')
/** Writes the first chapter of a new world, whose reply is lost. */
async function loseChapter(page: Page, backend: Backend) {
  // The world is made directly on the back end, so that the chapter is the only thing whose reply
  // gets lost.
  const world = { mode: 'DND', draft: 'YES', name: 'Ferry', language: 'ENGLISH', copyright: 'UNKNOWN', labels: [], labelNames: [] }
  const { data } = await (await backend.write('POST', '/v1/world/save', world)).json()
  await backend.signIn()
  await page.goto(`/#/world-book-detail?id=${data.id}`)
  await button(page, 'Edit').tap()
  await expect(top(page).getByRole('heading', { name: 'Edit WorldBook' })).toBeVisible()
  await chapterField(page).tap()
  await text(page, 'Please enter the chapter name').fill('Dusk')
  await text(page, 'Please enter the chapter content').fill('The ferry leaves')
  const connect = await cutAfter(page, /v1\/chapter/)
  await button(page, 'Complete').tap()
  await notConnected(page)
  // A function, so that each call reads the present state.
  const chapters = async () => (await backend.read(`/v1/chapter/page?storyId=${data.id}&pageNum=1&pageSize=10`)).list
  return { connect, chapters }
}

test('what is written after a reply was lost stays in its form, and becomes a change of what is there when it is sent', async ({
  page,
  backend,
}) => {
  const { connect, chapters } = await loseChapter(page, backend)
  const content = text(page, 'Please enter the chapter content')
  await content.fill('The ferry leaves at dusk')
  // Taken while the page is still cut off. The chapter is there because `cutAfter` lets the back
  // end finish first, and its id later proves that it was changed and not made anew.
  const [{ id }] = await chapters()
  await connect()
  await backend.dropSockets()
  await content.press('End')
  // Nine characters at 50 ms each take about half a second, in which the app may learn of the
  // stored chapter. That must not replace the text being typed.
  await content.pressSequentially(', with me', { delay: 50 })
  await button(page, 'Complete').tap()
  await expect(page.getByText('Saved successfully')).toBeVisible()
  expect(await chapters()).toEqual([expect.objectContaining({ id, title: 'Dusk', content: 'The ferry leaves at dusk, with me' })])
})

test('a chapter whose form was left after its reply was lost stands in the editor of its world', async ({ page, backend }) => {
  const { connect } = await loseChapter(page, backend)
  await page.goBack()
  // Discards the form only; the chapter already exists on the back end and has to appear in the
  // editor.
  await page.getByRole('dialog').getByRole('button', { name: 'Discard' }).tap()
  await connect()
  await backend.dropSockets()
  await expect(page.getByText('Created successfully')).toBeVisible()
  await expect(chapterField(page)).toContainText('Edit')
  await chapterField(page).tap()
  await expect(text(page, 'Please enter the chapter content')).toHaveValue('The ferry leaves')
})
