/*
 * Has pictures drawn for forms and follows them to where they end up: in the form, in the album or
 * nowhere. Nearly every test goes through describe, which fills in the style and the text, taps
 * Summon and returns without waiting for the picture. The reply to the drawing request can be
 * queued beforehand as a refusal or as a covered picture. Saves to the album are observed as
 * requests, uploads as responses, so the listeners have to be in place before the tap that causes
 * them.
 */
import type { Page } from '@playwright/test'
import { type Backend, expect, test } from './app.ts'
import { closeKeyboard } from './softKeyboard.ts'

/**
 * Without exact, a string matches any part of the name and ignores case.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const top = (page: Page) => page.locator('[data-route]').last()

async function openForm(page: Page, backend: Backend) {
  await backend.signIn()
  await page.goto('/#/form-sample')
  await page.getByRole('heading', { name: 'Form', exact: true }).waitFor()
}
/**
 * The first button has one of two labels, so this works for a form with or without a cover.
 */
async function describe(page: Page, text: string) {
  await button(page, /Tap to generate|Change Cover/).tap()
  await button(page, 'Generate Image').tap()
  await top(page).getByRole('radio', { name: 'Night ink' }).tap()
  await top(page).getByRole('textbox', { name: 'Image Description' }).fill(text)
  await button(page, 'Summon').tap()
}
/**
 * Matches only an image whose source is a blob address, which the page makes itself from data it
 * holds.
 */
const picture = (page: Page) => button(page, 'Picture').locator('img[src^="blob:"]')

test('a form has its picture drawn, and saves it to the album', async ({ page, backend }) => {
  await openForm(page, backend)
  await expect(button(page, 'Publish')).toBeDisabled()
  await describe(page, 'A pilot with silver hair')
  await expect(page.getByRole('progressbar')).toBeVisible()
  await expect(picture(page)).toBeVisible()
  await page.getByRole('textbox', { name: 'Introduction' }).fill('She flies by night.')
  await closeKeyboard(page)
  await expect(button(page, 'Publish')).toBeEnabled()
  await button(page, 'Save to My Keepsakes').tap()
  await expect(page.getByText('Saved successfully')).toBeVisible()
  await expect(button(page, 'Save to My Keepsakes')).toBeHidden()
})

test('a refused picture leaves the form and what was asked for as they were', async ({ page, backend }) => {
  await openForm(page, backend)
  await backend.next({ on: 'ai_call', code: 1030, msg: 'No' })
  await describe(page, 'A lantern keeper')
  // The reply's own msg is "No"; for code 1030 the app shows this text instead.
  await expect(page.getByText('Insufficient Image Sheets')).toBeVisible()
  await button(page, /Tap to generate/).tap()
  await button(page, 'Generate Image').tap()
  await expect(top(page).getByRole('textbox', { name: 'Image Description' })).toHaveValue('A lantern keeper')
  await expect(top(page).getByRole('radio', { name: 'Night ink' })).toBeChecked()
})

test('a picture that is finished after its form has closed goes to the album', async ({ page, backend }) => {
  await openForm(page, backend)
  await describe(page, 'A diver')
  await expect(page.getByRole('progressbar')).toBeVisible()
  const saved = page.waitForRequest((request) => request.url().endsWith('/v1/album/save'))
  // Summon was tapped just before. A tap that follows too quickly counts as the second half of a
  // double tap and is ignored, so Back needs this pause.
  await page.waitForTimeout(600)
  await button(page, 'Back').tap()
  // The style "Night ink" that describe picks has the id "2". Other fields of the request are left
  // open by toMatchObject.
  expect((await saved).postDataJSON()).toMatchObject({ imageDescription: 'A diver', paintStyleId: '2' })
})

test('a picture that may not be for everyone is covered, and keeps the work private', async ({ page, backend }) => {
  await openForm(page, backend)
  await backend.next({ on: 'ai_call', data: { nsfw: 'YES' } })
  await describe(page, 'A storm')
  await expect(button(page, 'Unlock')).toBeVisible()
  await expect(page.getByRole('radio', { name: 'Public' })).toBeDisabled()
  await button(page, 'Unlock').tap()
  await expect(button(page, 'Unlock')).toBeHidden()
  await expect(picture(page)).toBeVisible()
})

/** A photo with data about where it was taken, as phones save them. */
async function photoFrom(page: Page, place: string) {
  const address = await page.evaluate(() =>
    Object.assign(document.createElement('canvas'), { width: 40, height: 30 }).toDataURL('image/jpeg'),
  )
  // A data address has its Base64 content after the comma.
  const bytes = Buffer.from(address.split(',')[1] ?? '', 'base64')
  const told = Buffer.from(`Exif\0\0${place}`)
  // Puts an Exif segment right behind the two bytes that start a JPEG. Its length counts the two
  // length bytes too: a place of 18 characters gives 6 + 18 = 24 bytes of content and a length of
  // 26. The high length byte is fixed at 0, so the place can have at most 247 bytes.
  return Buffer.concat([bytes.subarray(0, 2), Buffer.from([0xff, 0xe1, 0, told.length + 2]), told, bytes.subarray(2)])
}
test('a reference photo is uploaded without its location, and a file that is not a picture is refused', async ({ page, backend }) => {
  await openForm(page, backend)
  await button(page, /Tap to generate/).tap()
  await button(page, 'Generate Image').tap()
  const add = async (buffer: Buffer) => {
    await button(page, 'Add a picture for the AI to draw from').tap()
    await page.getByRole('dialog').getByRole('checkbox').tap()
    const chooser = page.waitForEvent('filechooser')
    await page.getByRole('dialog').getByRole('button', { name: 'Upload' }).tap()
    // Name and type claim a JPEG for every buffer, so the text file can only be refused for its
    // content.
    await (await chooser).setFiles({ name: 'me.jpg', mimeType: 'image/jpeg', buffer })
  }
  const uploads: string[] = []
  page.on('response', async (reply) => {
    // Collects the address of each stored file. The listener covers both calls of add, and the
    // list must still be empty after the refused one.
    if (reply.url().endsWith('/v1/upload')) uploads.push((await reply.json()).data)
  })
  await add(Buffer.from('no picture'))
  await expect(page.getByText('cannot be used')).toBeVisible()
  expect(uploads).toEqual([])
  await add(await photoFrom(page, '48.8584 N 2.2945 E'))
  await expect.poll(() => uploads.length).toBe(1)
  const uploaded = await (await page.request.get(uploads[0] ?? '')).body()
  // ffd8 is how a JPEG starts: the file is still a picture after the place was removed, not merely
  // emptied.
  expect(uploaded.subarray(0, 2).toString('hex')).toBe('ffd8')
  expect(uploaded.includes('48.8584')).toBe(false)
})

test('a picture that is chosen for a new character stays, and one that was being drawn goes to the album', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/#/creation-character-v2')
  await describe(page, 'A lamplighter')
  await expect(page.getByRole('progressbar')).toBeVisible()
  // Leaves while the picture is being drawn. The changed query in the next address makes the
  // browser load the document anew; a change of the hash alone would keep the running app.
  await page.waitForTimeout(600)
  // The app ends, and starts again in the album.
  await page.goto('/?again#/album-list')
  await top(page).getByRole('listitem').nth(8).tap()
  await button(page, 'Awaken as').tap()
  await page.getByRole('menuitem', { name: /Soulmate/ }).tap()
  const saved = page.waitForRequest((request) => request.url().endsWith('/v1/album/save'))
  await page.getByRole('dialog').getByRole('button').first().tap()
  await expect(top(page)).toHaveAttribute('data-route', '/creation-character-v2')
  // The saved picture is the one from before the restart, not the one just chosen from the album.
  expect((await saved).postDataJSON()).toMatchObject({ imageDescription: 'A lamplighter' })
})
