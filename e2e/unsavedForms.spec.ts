import type { Page } from '@playwright/test'
import { type Backend, expect, test } from './app.ts'

// The phone ends the app, or another device changes the same thing. What the user has entered must still be there when they come back.

const top = (page: Page) => page.locator('[data-route]').last()
const button = (page: Page, name: string | RegExp) => top(page).getByRole('button', { name })
const text = (page: Page, name: string) => top(page).getByRole('textbox', { name, exact: true })
const field = (page: Page, name: string) => top(page).getByRole('group', { name, exact: true }).getByRole('button')
const dialog = (page: Page) => page.getByRole('dialog')

async function open(page: Page, backend: Backend, address: string) {
  await backend.signIn()
  await page.addInitScript(() => {
    const store = JSON.parse(localStorage.getItem('store') ?? '{}')
    localStorage.setItem('store', JSON.stringify({ ...store, creation_noticed_key: true, dream_start_notice_key: true }))
  })
  await page.goto(`/#${address}`)
}
/** The phone ends the app, and the user opens it again, at the same page or at another one. */
async function restart(page: Page, address?: string) {
  if (address) await page.evaluate((hash) => history.replaceState(null, '', hash), `#${address}`)
  await page.reload()
}
const ownWorld = (backend: Backend, world: number) => `/world-book-detail?id=w-u${backend.account}-${world}`
const editWorld = async (page: Page) => {
  await button(page, 'Edit').tap()
  await expect(top(page).getByRole('heading', { name: 'Edit WorldBook' })).toBeVisible()
}

test('a page with a text gives back what was typed', async ({ page, backend }) => {
  test.slow()
  await open(page, backend, '/')
  for (const address of [
    'profile_edit_user_name',
    'dialogue-style',
    'format_output',
    'world-book-open-setting-edit',
    'custom-character-appearance',
    'custom-story-cover-drawing',
    'creation-character-v2',
    'custom-character-info',
  ]) {
    await restart(page, `/${address}`)
    const field = top(page).getByRole('textbox').first()
    await field.fill('Half a w')
    await restart(page)
    await expect(field, address).toHaveValue('Half a w')
  }
})

for (const [what, world, way] of [
  ['the chapter of a story', 1, [/^Written/]],
  ['a clue of a chapter', 3, [/chapters written/, /^Edit: /, 'Next', /^Clue 1/]],
] as const)
  test(`${what} gives back what was typed`, async ({ page, backend }) => {
    const goThere = async () => {
      await editWorld(page)
      for (const name of way) {
        const route = String(await top(page).getAttribute('data-route'))
        // A tap where another button was a moment ago counts as the second half of a double tap, and is ignored.
        await expect(async () => {
          await button(page, name).first().tap({ timeout: 1000 })
          await expect(top(page)).not.toHaveAttribute('data-route', route, { timeout: 1000 })
        }).toPass()
      }
    }
    await open(page, backend, ownWorld(backend, world))
    await goThere()
    const typed = top(page).getByRole('textbox').last()
    await typed.fill('Half a w')
    await restart(page)
    await goThere()
    await expect(typed).toHaveValue('Half a w')
  })

test('a new world, saved as a draft and written on, and a tag that is half typed', async ({ page, backend }) => {
  await open(page, backend, '/world-book-create')
  await button(page, 'Today').tap()
  await button(page, 'Horror').tap()
  await button(page, 'Custom Tags').tap()
  await top(page).getByRole('textbox').fill('Foggy')
  await restart(page)
  await expect(button(page, 'Today')).toHaveCount(2)
  await button(page, 'Custom Tags').tap()
  await expect(top(page).getByRole('textbox')).toHaveValue('Foggy')
  await button(page, 'YES').tap()
  await button(page, 'Next').tap()
  const content = top(page).getByRole('textbox').first()
  await content.fill('The ferry leaves')
  await button(page, 'Save Draft').tap()
  await content.fill('The ferry leaves at dusk')
  await restart(page)
  await expect(content).toHaveValue('The ferry leaves at dusk')
})

test('what is written inside one world is there again in it, and in no other', async ({ page, backend }) => {
  const world = { mode: 'DND', draft: 'YES', name: 'Other', language: 'ENGLISH', copyright: 'UNKNOWN', labels: [], labelNames: [] }
  const { data } = await (await backend.write('POST', '/v1/world/save', world)).json()
  const openStates = async () => {
    await editWorld(page)
    await field(page, 'Edit Exploration Status').tap()
  }
  await open(page, backend, ownWorld(backend, 1))
  await openStates()
  await text(page, 'Status Name').fill('Hungry')
  await restart(page, `/world-book-detail?id=${data.id}`)
  await openStates()
  await expect(text(page, 'Status Name')).toHaveValue('')
  await restart(page, ownWorld(backend, 1))
  await openStates()
  await expect(text(page, 'Status Name')).toHaveValue('Hungry')
})

test('a place of a new chapter, though another device has added a chapter meanwhile', async ({ page, backend }) => {
  const openPlace = async () => {
    await editWorld(page)
    await button(page, /chapters written/).tap()
    await button(page, 'Add Chapter').tap()
  }
  await open(page, backend, ownWorld(backend, 3))
  await openPlace()
  await text(page, 'Chapter Name').fill('The Last Page')
  await button(page, 'Add Location').tap()
  await text(page, 'Location Name').fill('The press')
  const chapter = { name: 'Tablet', plot: 'p', objective: 'o', openingSetting: 's', sort: 2, chapterLocations: [] }
  await backend.write('POST', '/v1/coc/chapter/save', { ...chapter, roleId: `w-u${backend.account}-3` })
  await restart(page)
  await openPlace()
  await expect(text(page, 'Chapter Name')).toHaveValue('The Last Page')
  await button(page, 'Add Location').tap()
  await expect(text(page, 'Location Name')).toHaveValue('The press')
})

test('a sandbox that was begun from a picture of the album, with the picture and the avatar cut from it', async ({ page, backend }) => {
  const avatar = button(page, 'Change avatar')
  const bytes = () =>
    avatar
      .locator('img')
      .first()
      .evaluate(async (image: HTMLImageElement) => (await (await fetch(image.src)).blob()).size)
  await open(page, backend, '/album-list')
  await top(page).getByRole('listitem').nth(1).getByRole('button').first().tap()
  await button(page, 'Awaken').tap()
  await page.getByRole('menuitem', { name: /Sandbox/ }).tap()
  await text(page, 'Sandbox Axioms').fill('x'.repeat(5000))
  const before = await bytes()
  await avatar.tap()
  await expect(button(page, 'Complete')).toBeVisible()
  await top(page).getByRole('slider').fill('3')
  await button(page, 'Complete').tap()
  await expect.poll(bytes).not.toBe(before)
  const cut = await bytes()
  await restart(page, '/creation-sandbox')
  await expect(text(page, 'Sandbox Axioms')).toHaveValue('x'.repeat(5000))
  await expect.poll(bytes).toBe(cut)
  await page.goBack()
  await expect(dialog(page)).toBeVisible()
})

test('what was chosen, on a page, in a dialog and in a list', async ({ page, backend }) => {
  test.slow()
  const choice = (name: string) => top(page).getByRole('checkbox', { name }).first()
  const openSheet = () => top(page).getByRole('tab', { name: 'Adventurer Sheets' }).tap()
  const openCast = async () => {
    await editWorld(page)
    await top(page).getByRole('group', { name: 'Add Participating Characters' }).getByRole('button', { name: 'Add' }).tap()
  }
  await open(page, backend, '/')
  for (const [address, name, goThere] of [
    ['/profile_user_preference_setting', 'Horror', async () => {}],
    ['/user-character-card', 'Stealth', openSheet],
    [ownWorld(backend, 1), 'Juno', openCast],
  ] as const) {
    await restart(page, address)
    await goThere()
    await choice(name).press('Enter')
    await restart(page)
    await goThere()
    await expect(choice(name)).toBeChecked()
  }
})

test('a dream with its tags and prompts', async ({ page, backend }) => {
  await open(page, backend, '/dream-input?id=odile')
  await button(page, 'Advanced Mode').tap()
  const prompt = top(page).getByRole('textbox').first()
  await expect(prompt).not.toHaveValue('')
  const builtIn = await prompt.inputValue()
  await button(page, /Action/).tap()
  await text(page, 'Action').fill('Waving')
  await text(page, 'Action').press('Enter')
  await restart(page)
  await expect(prompt).toHaveValue(builtIn)
  await expect(top(page).getByText('Waving')).toBeVisible()
})

test('a picture that is described and not accepted', async ({ page, backend }) => {
  const describe = async () => {
    await page.getByRole('button', { name: 'Add', exact: true }).tap()
    return text(page, 'Image Description')
  }
  await open(page, backend, '/album-list')
  await (await describe()).fill('A pilot')
  await top(page).getByRole('radio', { name: 'Night ink' }).tap()
  await backend.next({ on: 'album_make', silent: true })
  await button(page, 'Summon').tap()
  await expect(page.locator('[data-route="/album-creating"]')).toBeVisible()
  await restart(page)
  await expect(await describe()).toHaveValue('A pilot')
  await expect(top(page).getByRole('radio', { name: 'Night ink' })).toBeChecked()
})

test('only what was changed here is changed, whatever another device has done', async ({ page, backend }) => {
  await open(page, backend, '/')
  await page.getByRole('navigation').getByRole('button', { name: 'Profile' }).tap()
  await page.getByRole('tab', { name: 'Soulmate', exact: true }).tap()
  const { list } = await backend.read('/v1/ai/role/page?pageNum=1&pageSize=10')
  const juno = list.find(({ aiName }: { aiName: string }) => aiName.startsWith('Juno'))
  await backend.write('PUT', '/v1/ai/role/update', { id: juno.id, openingSpeech: 'From the tablet' })
  const card = page.locator('[data-current] [data-current] li[aria-posinset]:visible').filter({ hasText: 'Juno' })
  await card.getByRole('button', { name: 'More actions' }).tap()
  await dialog(page).getByRole('button', { name: 'Edit', exact: true }).tap()
  await text(page, 'Backstory').fill('She has missed every tram but one.')
  await expect(text(page, 'Opening Line')).toHaveValue('From the tablet')
  await backend.write('PUT', '/v1/ai/role/update', { id: juno.id, openingSpeech: 'From the tablet, again' })
  await page.getByRole('radio', { name: 'Private', exact: true }).tap()
  await button(page, 'Publish').tap()
  await expect(page.getByText('Saved successfully')).toBeVisible()
  const { openingSpeech, lore } = await backend.read(`/v1/ai/role/${juno.id}`)
  expect([openingSpeech, lore]).toEqual(['From the tablet, again', 'She has missed every tram but one.'])
})

test('a folder that another device has renamed keeps that name when it is moved', async ({ page, backend }) => {
  await open(page, backend, '/group_management?source_key=AI_ROLE&role_type_key=NORMAL')
  await button(page, 'Manage').tap()
  const [group] = await backend.read('/v1/group/list?source=AI_ROLE&roleType=NORMAL')
  // Its id needs more digits than a JavaScript number has.
  await backend.write('PUT', '/v1/group/update', `[{"groupName":"Late trams","id":${group.id},"sort":0,"visible":"YES"}]`)
  await page.getByRole('button', { name: /^Move/ }).nth(1).focus()
  await page.keyboard.press('ArrowUp')
  await expect(top(page).getByText('Late trams')).toBeVisible()
  const groups = await backend.read('/v1/group/list?source=AI_ROLE&roleType=NORMAL')
  expect(groups.map(({ groupName }: { groupName: string }) => groupName)).toEqual([expect.any(String), 'Late trams'])
})

test('a state that is deleted is not saved, however soon the list is complete', async ({ page, backend }) => {
  await open(page, backend, ownWorld(backend, 1))
  await editWorld(page)
  await field(page, 'Edit Exploration Status').tap()
  await text(page, 'Status Name').fill('Hungry')
  await button(page, /Enter Additional Status/).tap()
  await text(page, 'Status Name').last().fill('Lost')
  await button(page, 'Delete').first().tap()
  await button(page, 'Complete').tap()
  await expect(field(page, 'Edit Exploration Status')).toHaveText('Status Management1')
})
