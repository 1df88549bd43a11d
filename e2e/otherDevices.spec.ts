/*
 * Changes records behind the page's back, with direct requests to the back end or altered replies,
 * and then lets the page save, delete or open what it still knows in an older state. Afterwards
 * the stored record is read to see whose version has survived, and the page to see what the user
 * is told. In the tests with two writers the order is fixed: the page reads first, the other
 * device writes next, and the page acts last. The other way round, the page could know the newer
 * state and there would be no conflict. `open` signs in and starts the app for the tests, and
 * `openDrafts` goes on from there to the draft.
 */
import type { Page } from '@playwright/test'
import { en } from '../src/i18n/tables/en.ts'
import { type Backend, expect, hold, loseReply, test } from './app.ts'

// Another device has gone on with something, or a reply was lost, and the phone does not know of it yet. What the user has not
// seen is never deleted or overwritten.

test.beforeEach(() => test.slow())

const top = (page: Page) => page.locator('[data-route]').last()
/**
 * The second condition leaves out buttons in inert parts, which are in the document but cannot be
 * used. `exact` has no effect when the name is a regular expression.
 */
const button = (page: Page, name: string | RegExp) =>
  top(page).getByRole('button', { name, exact: true }).and(page.locator(':not([inert] *)'))
const answer = (page: Page, name: string) => page.getByRole('dialog').getByRole('button', { name, exact: true }).tap()
const worldName = (page: Page) => top(page).getByRole('textbox', { name: /name/i }).and(page.locator(':not([inert] *)'))

async function open(page: Page, backend: Backend, address = '') {
  await backend.signIn()
  // Runs before the app's own scripts on every load, reloads included. It therefore adds its one
  // flag to what is stored instead of replacing it, or data kept across a reload would be lost. On
  // the first load nothing is stored, hence `'{}'`.
  await page.addInitScript(() => {
    const store = JSON.parse(localStorage.getItem('store') ?? '{}')
    localStorage.setItem('store', JSON.stringify({ ...store, creation_noticed_key: true }))
  })
  await page.goto(`/#/${address}`)
}
async function openDrafts(page: Page, backend: Backend) {
  await open(page, backend)
  await page.getByRole('navigation').getByRole('button', { name: 'Create', exact: true }).tap()
  await button(page, /^Worldbook/).tap()
  const { list } = await backend.read('/v1/world/draft?pageNum=1&pageSize=5')
  const { id } = list[0]
  // Publishing is handed back as a function, so that each test can do it after the page has taken
  // the world for a draft.
  return { id, publish: () => backend.write('PUT', '/v1/world/update', { id, draft: 'NO' }) }
}

test('a draft that another device has published does not become one again', async ({ page, backend }) => {
  const { id, publish } = await openDrafts(page, backend)
  await answer(page, 'Yes')
  await worldName(page).fill('What the Tide Gives Back')
  await worldName(page).blur()
  // The form is open and changed by now, so the page still offers to save a draft that no longer
  // is one.
  await publish()
  await button(page, 'Save Draft').tap()
  await expect(page.getByText(en.changed_meanwhile)).toBeVisible()
  // The refused save must leave the world published, keep the typed name in the form and take away
  // the button for saving a draft.
  expect(await backend.read(`/v1/world/${id}`)).toMatchObject({ draft: 'NO' })
  await expect(worldName(page)).toHaveValue('What the Tide Gives Back')
  await expect(button(page, 'Save Draft')).toHaveCount(0)
})

test('a draft that another device has published is not deleted for a new world', async ({ page, backend }) => {
  const { id, publish } = await openDrafts(page, backend)
  // The decision to start anew falls while the old world is still a draft. By the time the new one
  // is made, that knowledge is out of date.
  await answer(page, 'Restart')
  await answer(page, 'Enigma Mode')
  await button(page, 'Today').tap()
  await button(page, 'Horror').tap()
  await button(page, 'Next').tap()
  await worldName(page).fill('Fog')
  await publish()
  await button(page, 'Next').tap()
  await expect(top(page)).toHaveAttribute('data-route', '/coc-world-book-edit')
  // A deletion could still be on its way when the route changes. Without this pause the check
  // might pass before it arrives.
  await page.waitForTimeout(500)
  expect(await backend.read(`/v1/world/${id}`)).toMatchObject({ id, draft: 'NO' })
})

test('a character that has been allowed since the list was read opens, and keeps its chat', async ({ page, backend }) => {
  await open(page, backend)
  await expect(page.locator('article:not([inert])').getByRole('heading')).toBeVisible()
  const conversations = await backend.read('/v1/chat/conversation/page?pageNum=1&pageSize=20')
  const [first, ...others] = conversations.list
  // Only the reply for the list calls the first character forbidden; its record on the back end is
  // left as it is. The page thus holds an outdated state.
  const list = [{ ...first, role: { ...first.role, verifyState: 'FORBIDDEN' } }, ...others]
  await backend.next({ on: '/v1/chat/conversation/page', data: { ...conversations, list } })
  await page.getByRole('navigation').getByRole('button').nth(1).tap()
  await page.getByRole('tab', { name: 'Soulmate', exact: true }).filter({ visible: true }).tap()
  await page.locator('[data-status=STATUS_CONTENT] li:not([role=tabpanel][inert] *)').filter({ visible: true }).first().tap()
  await expect(page.locator('[data-route="/character-chat"]')).toBeVisible()
})

test('whoever gets no answer to the deletion of their account keeps it, even if the app ends', async ({ page, backend }) => {
  await open(page, backend)
  const ask = async () => {
    await page.getByRole('navigation').getByRole('button').nth(4).tap()
    await button(page, 'Settings').tap()
    await page.getByRole('button', { name: 'Delete Account' }).tap()
    await page.getByRole('dialog').getByRole('textbox').fill('Wanderer')
    await answer(page, 'Confirm Deletion')
  }
  await backend.next({ on: 'DELETE /v1/account/Wanderer', delay: 8000, times: 2 })
  // Two replies are lost, matching the two delayed requests, so a repeated attempt gets no answer
  // either. The dots in the pattern match the slashes of the address.
  for (let times = 0; times < 2; times++) await loseReply(page, /v1.account.Wanderer/, 300)
  await ask()
  await expect(page.getByText(en.connect_error)).toBeVisible()
  // Starts to listen before the reload; otherwise the response could come before anyone waits for
  // it.
  const restored = page.waitForResponse(/account.restore/)
  await page.reload()
  await restored
  const account = { accType: 'DEVICE', account: backend.account, platform: 'ANDROID', country: 'US', channel: 'APK' }
  // Asks the back end itself, by a login of its own, whether the account is active again.
  expect((await (await backend.write('POST', '/v1/login', account)).json()).data).toMatchObject({ active: 'ACTIVE' })
  // This time one reply is lost and no delay is set, and the deletion has to be reported as
  // submitted.
  await loseReply(page, /v1.account.Wanderer/)
  await ask()
  await expect(page.getByRole('heading', { name: 'Deletion request submitted' })).toBeVisible()
})

const abilities = ['constitution', 'intelligence', 'strength', 'wisdom', 'dexterity', 'charisma']
/**
 * Gives `{ constitution: '10', …, charisma: '10', skills: 'Insight', name: 'default' }`. The
 * values are sent as text, but the card is read back with numbers, so the check below compares
 * with `10`.
 */
const adventurer = { ...Object.fromEntries(abilities.map((key) => [key, '10'])), skills: 'Insight', name: 'default' }

test('a new sheet does not replace one that another device has made meanwhile', async ({ page, backend }) => {
  await open(page, backend, 'user-character-card')
  await page.getByRole('tab', { name: en.adventurer_sheets_title }).tap()
  const sheet = page.getByRole('dialog')
  await sheet.getByRole('button', { name: en.user_character_card_property_random }).tap()
  await sheet.getByRole('checkbox', { name: 'Stealth' }).tap()
  // Saved after the form for a new sheet was opened, so the page still believes that there is
  // none.
  await backend.write('POST', '/v1/role/card/save', adventurer)
  await sheet.getByRole('button', { name: en.save, exact: true }).tap()
  await expect(page.getByText(en.changed_meanwhile)).toBeVisible()
  // 'Insight' and the tens belong to the other device's sheet; 'Stealth' was chosen here and must
  // not have replaced them.
  expect(await backend.read('/v1/role/card')).toMatchObject({ skills: 'Insight', charisma: 10 })
})

test('a sheet that was saved though its reply was lost is saved', async ({ page, backend }) => {
  // The sheet exists before the page opens, so the page offers to edit it instead of making a new
  // one.
  await backend.write('POST', '/v1/role/card/save', adventurer)
  await open(page, backend, 'user-character-card')
  await page.getByRole('tab', { name: en.adventurer_sheets_title }).tap()
  await page.getByRole('button', { name: 'Edit', exact: true }).tap()
  const sheet = page.getByRole('dialog')
  await sheet.getByRole('checkbox', { name: 'Stealth' }).tap()
  const save = sheet.getByRole('button', { name: en.save, exact: true })
  await page.route(
    /role.card$/,
    async (route) => {
      // Other methods are passed on, so the page can still read the card and compare it with what
      // it wanted to save.
      if (route.request().method() !== 'PUT') return route.fallback()
      // The change is stored before the page sees a failure. Saving again then meets a card that
      // already has the wanted content, which must count as success and not as a change by someone
      // else.
      await route.fetch()
      await route.abort()
    },
    { times: 2 },
  )
  await save.tap()
  await expect(page.getByText(en.connect_error)).toBeVisible()
  await save.tap()
  await expect(sheet).toBeHidden()
  await expect(page.getByText(en.save_success)).toBeVisible()
  // An array checks number and order too, so the skill that was there before has to be kept and
  // the new one added once.
  await expect(page.getByRole('listitem')).toHaveText(['Insight', 'Stealth'])
})

test('a character that another device has deleted leaves the list when it is deleted here', async ({ page, backend }) => {
  await open(page, backend)
  await page.getByRole('navigation').getByRole('button').nth(4).tap()
  await page.getByRole('tab', { name: 'Soulmate', exact: true }).filter({ visible: true }).tap()
  const juno = page.locator('[data-current] [data-current] li[aria-posinset]:visible').filter({ hasText: 'Juno' })
  await expect(juno).toBeVisible()
  const { list } = await backend.read('/v1/ai/role/page?pageNum=1&pageSize=10')
  const { id } = list.find(({ aiName }: { aiName: string }) => aiName.includes('Juno'))
  // Deletes the character without the page, so its list still shows the entry.
  await page.request.delete(`/v1/ai/role/${id}`, { headers: { token: backend.token } })
  await juno.getByRole('button', { name: 'More actions' }).tap()
  // The first 'Delete' chooses the action, the second confirms it.
  await answer(page, 'Delete')
  await answer(page, 'Delete')
  // The record is already gone when the page asks for its deletion. The entry has to disappear all
  // the same.
  await expect(juno).toHaveCount(0)
})

for (const isEnded of [false, true])
  test(`a text that another device has changed too is only replaced when the user says so${isEnded ? ', also after the app has ended' : ''}`, async ({
    page,
    backend,
  }) => {
    const world = `w-u${backend.account}-1`
    // Used again after the reload, which returns to the address of the world and not to the open
    // chapter.
    const goThere = async () => {
      await button(page, 'Edit').tap()
      await expect(top(page)).toHaveAttribute('data-route', '/world-book-edit')
      await button(page, /^Written/)
        .first()
        .tap()
      await expect(top(page)).toHaveAttribute('data-route', '/world-book-chapter')
    }
    await open(page, backend, `world-book-detail?id=${world}`)
    await goThere()
    const text = top(page).getByRole('textbox').last()
    await text.fill('Written on the phone')
    await text.blur()
    const { storyChapters } = await backend.read(`/v1/world/${world}`)
    // The first chapter is the one that `goThere` opens with `first()`.
    const { id, title, chapterSerial } = storyChapters[0]
    const saved = async () => (await backend.read(`/v1/chapter/${id}`)).content
    // 26 characters repeated 70 times, without the last space: 1819 in all. The dialog has to
    // contain the whole of such a long text.
    const onTablet = 'An evening on the tablet. '.repeat(70).trim()
    await backend.write('PUT', '/v1/chapter', { id, storyId: world, title, chapterSerial: String(chapterSerial), content: onTablet })
    // Makes sure that the other device's text is stored before the phone tries to save over it.
    expect(await saved()).toBe(onTablet)
    if (isEnded) {
      // What was typed has not been sent yet, so it has to survive the end of the app to be there
      // for the comparison.
      await page.reload()
      await goThere()
    }
    await button(page, 'Complete').tap()
    await expect(page.getByRole('dialog')).toContainText(onTablet)
    // Going back decides nothing: the form keeps its text and the back end keeps the other one.
    await answer(page, 'Back')
    await expect(text).toHaveValue('Written on the phone')
    expect(await saved()).toBe(onTablet)
    // No answer is given this time. The user has seen the other text, so tapping Complete again is
    // the decision to replace it.
    await button(page, 'Complete').tap()
    await expect(page.getByText(en.save_success)).toBeVisible()
    expect(await saved()).toBe('Written on the phone')
  })

test('a form from a list that leaves out texts replaces none of them, and asks nothing when nobody else has written', async ({
  page,
  backend,
}) => {
  const id = `c-u${backend.account}-1`
  await backend.write('PUT', '/v1/ai/role/update', { id, visible: 'NO' })
  await backend.readLate(350)
  await page.route(/ai\/role\/page/, async (route) => {
    const response = await route.fetch()
    const { data, ...rest } = await response.json()
    // Leaves texts out in two ways: fields set to `undefined` vanish from the JSON, while
    // `backStory` arrives as `null`. Neither may be taken for an empty text and saved as such.
    const list = data.list.map((record: object) => ({ ...record, aiDescription: undefined, backStory: null, openingSpeech: undefined }))
    return route.fulfill({ response, json: { ...rest, data: { ...data, list } } })
  })
  await open(page, backend)
  await page.getByRole('navigation').getByRole('button').nth(4).tap()
  await page.getByRole('tab', { name: 'Soulmate', exact: true }).filter({ visible: true }).tap()
  const juno = page.locator('[data-current] [data-current] li[aria-posinset]:visible').filter({ hasText: 'Juno' })
  const text = (name: string) => top(page).getByRole('textbox', { name, exact: true })
  const profile = 'She has missed the same tram for a month, on purpose. You take it every day.'
  // The first line ends in spaces and line breaks, which are gone from the stored text: 'You
  // again...'. The second has two spaces inside, which stay. It also runs after the phone's own
  // save, which must not pass for a change by somebody else.
  for (const line of ['You again...  \n\n ', 'Oh!  No.']) {
    // Held back before the form opens, so that the moment without the full record can be observed:
    // the field stays disabled until `release`, and nobody can type into a text that is still
    // missing.
    const release = await hold(page, /ai\/role\/c-/)
    await juno.getByRole('button', { name: 'More actions' }).tap()
    await answer(page, 'Edit')
    await expect(text('Opening Line')).toBeDisabled()
    release()
    await text('Opening Line').fill(line)
    await text('Opening Line').blur()
    await expect(text('Public Profile')).toHaveValue(profile)
    await button(page, 'Publish').tap()
    // The app gets here without an answer to any dialog, which shows that no question was asked.
    await expect(top(page)).toHaveAttribute('data-route', '/main')
    await expect.poll(() => backend.read(`/v1/ai/role/${id}`)).toMatchObject({ openingSpeech: line.trim(), backStory: profile })
  }
})
