import type { Page } from '@playwright/test'
import { type Backend, expect, hold, test } from './app.ts'
import { fingerOn } from './finger.ts'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const pictureWith = (page: Page, name: string) => page.locator('[data-shared-tag]').filter({ has: button(page, name) })
const sample = (page: Page, name: string) => page.locator('section').filter({ has: page.getByRole('heading', { name, exact: true }) })
const preview = (page: Page) => page.getByRole('dialog', { name: /\d \/ \d/ })
/** Small views show a copy in their own size. */
const drawn = 'img[src^="data:"]'
const loadingOverlay = (page: Page) => page.locator('[role=status][aria-busy=true]')

async function openSamples(page: Page, backend: Backend) {
  await backend.signIn()
  await page.goto('/#/kit')
  await button(page, 'Pictures').tap()
  await expect(sample(page, 'NetworkImageView')).toBeVisible()
}

/** A picture of one colour, or with another one in its lower half, as the user's camera would give it. */
function photo(page: Page, width: number, height: number, lower = '#6c50ff') {
  return page.evaluate(
    async ([width, height, lower]) => {
      const canvas = new OffscreenCanvas(width, height)
      const context = canvas.getContext('2d')
      if (context) Object.assign(context, { fillStyle: '#6c50ff' }).fillRect(0, 0, width, height)
      if (context) Object.assign(context, { fillStyle: lower }).fillRect(0, height / 2, width, height / 2)
      return [...new Uint8Array(await (await canvas.convertToBlob({ type: 'image/jpeg' })).arrayBuffer())]
    },
    [width, height, lower] as const,
  )
}
/** The width and height in a PNG file. */
const pngSize = (bytes: Buffer) => {
  expect(bytes.subarray(1, 4).toString()).toBe('PNG')
  return { width: bytes.readUInt32BE(16), height: bytes.readUInt32BE(20) }
}

/** Where a saved picture differs from the original: in its lower right corner, or anywhere else. */
const changedPart = (page: Page, saved: Buffer, original: string) =>
  page.evaluate(
    async ([saved, original]) => {
      const pixels = async (address: string) => {
        const picture = await createImageBitmap(await (await fetch(address)).blob())
        const context = new OffscreenCanvas(picture.width, picture.height).getContext('2d') as OffscreenCanvasRenderingContext2D
        context.drawImage(picture, 0, 0)
        return context.getImageData(0, 0, picture.width, picture.height)
      }
      const [one, other] = [await pixels(saved), await pixels(original)]
      const changed = { inCorner: false, elsewhere: false }
      one.data.forEach((value, index) => {
        if (Math.abs(value - (other.data[index] ?? 0)) < 4) return
        const [x, y] = [(index / 4) % one.width, index / 4 / one.width]
        changed[x > one.width / 2 && y > one.height * 0.9 ? 'inCorner' : 'elsewhere'] = true
      })
      return changed
    },
    [`data:image/png;base64,${saved.toString('base64')}`, original] as const,
  )

test('a picture is downloaded once for all its views, and kept for the next start', async ({ page, backend }) => {
  let downloads = 0
  page.on('request', (request) => {
    if (request.url().endsWith('/files/elliot-hale.webp')) downloads++
  })
  await openSamples(page, backend)
  const picture = sample(page, 'NetworkImageView').locator(drawn).first()
  await expect(picture).toBeVisible()
  await sample(page, 'DreamImageCell').scrollIntoViewIfNeeded()
  await expect(sample(page, 'DreamImageCell').locator(drawn).first()).toBeVisible()
  expect(downloads).toBe(1)
  // It is shown before it is kept.
  await page.waitForTimeout(500)
  await page.reload()
  await button(page, 'Pictures').tap()
  await expect(picture).toBeVisible()
  expect(downloads).toBe(1)
})

/** Safari answers with PNG when it is asked for WebP. */
const withoutWebp = `const write = OffscreenCanvas.prototype.convertToBlob
OffscreenCanvas.prototype.convertToBlob = function (wanted) {
  return write.call(this, wanted?.type === 'image/webp' ? {} : wanted)
};`
test('in Safari, small copies of pictures are small too, and transparent ones stay transparent', async ({ page, backend }) => {
  await page.route('**/pictures.worker*.js', async (route) => {
    const response = await route.fetch()
    await route.fulfill({ response, body: withoutWebp + (await response.text()) })
  })
  const seeThrough = await page.evaluate(() => document.createElement('canvas').toDataURL('image/png'))
  await page.route('**/files/elliot-hale.webp', (route) =>
    route.fulfill({ body: Buffer.from(seeThrough.replace(/^.*,/, ''), 'base64'), contentType: 'image/png' }),
  )
  await openSamples(page, backend)
  const copies = () => page.locator(drawn).evaluateAll((images) => images.map((image) => (image as HTMLImageElement).src))
  await expect
    .poll(async () => new Set((await copies()).map((copy) => copy.split(';')[0])))
    .toEqual(new Set(['data:image/png', 'data:image/jpeg']))
  const largest = Math.max(...(await copies()).map((copy) => copy.length))
  expect(largest).toBeLessThan(20_000)
})

test('a picture that comes late takes the place of its stand-in, also where it can be tapped', async ({ page, backend }) => {
  const arrive = await hold(page, /ember-of-nine-tails/)
  await openSamples(page, backend)
  const view = pictureWith(page, 'ember-of-nine-tails')
  const standIn = view.locator('span').filter({ has: page.locator('img[src*="placeholder"]') })
  await expect(standIn).toBeVisible()
  arrive()
  await expect(view.locator(drawn)).toBeVisible()
  await expect(standIn).toHaveCSS('opacity', '0')
})

const faults = {
  'answers 404': { status: 404, body: 'no' },
  'is no picture': { contentType: 'image/png', body: 'no picture' },
  'is a page of text': { contentType: 'text/html', body: '<p>Sign in to the café’s network' },
} as const
for (const [fault, reply] of Object.entries(faults)) {
  test(`an address that ${fault} can be tried again`, async ({ page, backend }) => {
    const address = '**/files/ember-of-nine-tails.webp'
    await page.route(address, (route) => route.fulfill(reply))
    await openSamples(page, backend)
    const view = pictureWith(page, 'ember-of-nine-tails')
    const retry = view.getByRole('button', { name: 'Load again' })
    await expect(retry).toBeVisible()
    await page.unroute(address)
    await retry.tap()
    await expect(view.locator(drawn)).toBeVisible()
    await expect(retry).toHaveCount(0)
    await expect(preview(page)).toHaveCount(0)
  })
}

test('pictures that failed without a connection load when it is back', async ({ page, backend }) => {
  const pictures = '**/files/*.webp'
  await page.route(pictures, (route) => route.abort())
  await openSamples(page, backend)
  const view = pictureWith(page, 'ember-of-nine-tails')
  await expect(view.getByRole('button', { name: 'Load again' })).toBeVisible()
  await page.unroute(pictures)
  await page.evaluate(() => dispatchEvent(new Event('online')))
  await expect(view.locator(drawn)).toBeVisible()
  await expect(sample(page, 'Avatar and CreatorChip').locator(drawn).first()).toBeVisible()
})

test('a revealed picture stays revealed; a tap beside the button reveals nothing', async ({ page, backend }) => {
  await openSamples(page, backend)
  const cards = sample(page, 'AlbumImageCard')
  const unlock = cards.getByRole('button', { name: 'Unlock' })
  await expect(unlock).toHaveCount(2)
  await cards.getByText('Content Flagged by AI').first().tap()
  await expect(unlock).toHaveCount(2)
  await expect(preview(page)).toHaveCount(0)
  await unlock.first().tap()
  await expect(unlock).toHaveCount(1)
  const stored = () => page.evaluate(() => JSON.parse(localStorage.getItem('store') ?? '{}'))
  await expect.poll(async () => (await stored()).unlocked_album_key).toEqual(['sample 1'])
  expect((await stored()).unlocked_dream_image_key).toBeUndefined()
  await page.reload()
  await button(page, 'Pictures').tap()
  await expect(unlock).toHaveCount(1)
  // The mark can only be read when the picture has loaded.
  await expect(sample(page, 'NetworkImageView: aiGenerated, fadeIn').locator('img[src^="blob:"]')).toBeVisible()
})

test('the preview saves the picture that it shows, with the mark drawn in', async ({ page, backend }) => {
  await openSamples(page, backend)
  await button(page, 'elliot-hale').tap()
  await expect(preview(page)).toHaveAccessibleName('1 / 5')
  await page.keyboard.press('ArrowRight')
  await expect(preview(page)).toHaveAccessibleName('2 / 5')
  const saved = page.waitForEvent('download')
  await button(page, 'Download').tap()
  await expect(page.getByText('Saved successfully')).toBeVisible()
  const stream = await (await saved).createReadStream()
  const picture = Buffer.concat(await stream.toArray())
  expect(pngSize(picture).width).toBeGreaterThan(0)
  expect(await changedPart(page, picture, '/files/ember-of-nine-tails.webp')).toEqual({ inCorner: true, elsewhere: false })
  await expect(loadingOverlay(page)).toHaveCount(0)
  await page.goBack()
  await expect(preview(page)).toHaveCount(0)
  await expect(button(page, 'elliot-hale')).toBeVisible()
})

test('two taps enlarge, a drag moves and another one dismisses', async ({ page, backend }) => {
  await openSamples(page, backend)
  await button(page, 'elliot-hale').tap()
  const picture = preview(page).locator('img[src^="blob:"]').first()
  await expect(picture).toBeVisible()
  const width = async () => (await picture.boundingBox())?.width ?? 0
  const whole = 393
  // It flies in from its place in the list.
  await expect.poll(width).toBe(whole)
  const finger = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchEnd') =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: type === 'touchStart' ? [{ x: 200, y: 400 }] : [] })
  // The events are sent without waiting: on a busy machine, the taps would be too slow for a double tap.
  const twice = () => Promise.all([touch('touchStart'), touch('touchEnd'), touch('touchStart'), touch('touchEnd')])
  await twice()
  await expect.poll(width).toBeGreaterThan(whole * 1.2)
  const drag = async (distance: number) => {
    await page.mouse.move(200, 300)
    await page.mouse.down()
    await page.mouse.move(200, 300 + distance, { steps: 8 })
    await page.mouse.up()
  }
  await drag(200)
  await expect(preview(page)).toBeVisible()
  await twice()
  await expect.poll(width).toBeCloseTo(whole, 0)
  await drag(200)
  await expect(preview(page)).toHaveCount(0)
})

test('a picture that cannot be saved is told, and the app stays usable', async ({ page, backend }) => {
  await openSamples(page, backend)
  await button(page, 'missing picture').tap()
  await expect(page.getByText('Unknown error, please try again later')).toBeVisible()
  await expect(loadingOverlay(page)).toHaveCount(0)
})

test('a photo becomes a square and is uploaded', async ({ page, backend }) => {
  await openSamples(page, backend)
  const buffer = Buffer.from(await photo(page, 300, 200))
  const choose = async (file: { name: string; mimeType: string; buffer: Buffer }) => {
    await button(page, 'choose a photo').tap()
    const chooser = page.waitForEvent('filechooser')
    await button(page, 'Album').tap()
    await (await chooser).setFiles(file)
  }
  await choose({ name: 'me.jpg', mimeType: 'image/jpeg', buffer })
  await button(page, 'Cancel').tap()
  await expect(page.getByRole('img', { name: 'uploaded photo' })).toHaveCount(0)

  await choose({ name: 'me.jpg', mimeType: 'image/jpeg', buffer })
  const reply = page.waitForResponse('**/v1/upload')
  const loaded: string[] = []
  page.on('request', (request) => loaded.push(request.url()))
  await button(page, 'Complete').tap()
  const { data } = await (await reply).json()
  const uploaded = await (await page.request.get(data)).body()
  expect(pngSize(uploaded)).toEqual({ width: 256, height: 256 })
  await expect(page.getByRole('img', { name: 'uploaded photo' }).locator(drawn)).toBeVisible()
  expect(loaded).not.toContain(data)
  await expect(loadingOverlay(page)).toHaveCount(0)

  await choose({ name: 'broken.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('no picture') })
  await expect(page.getByText('This photo cannot be used')).toBeVisible()
})

test('what was moved into the frame of the cropper stays there while one zooms', async ({ page, backend }) => {
  await openSamples(page, backend)
  const buffer = Buffer.from(await photo(page, 300, 600, '#ffffff'))
  await button(page, 'choose a photo').tap()
  const chooser = page.waitForEvent('filechooser')
  await button(page, 'Album').tap()
  await (await chooser).setFiles({ name: 'me.jpg', mimeType: 'image/jpeg', buffer })
  const complete = button(page, 'Complete')
  await expect(complete).toBeVisible()
  // The lower half leaves the middle, but not the frame.
  await (await fingerOn(page)).drag([200, 300], [200, 360])
  await page.getByRole('slider', { name: 'Zoom' }).fill('5')
  const reply = page.waitForResponse('**/v1/upload')
  await complete.tap()
  const { data } = await (await reply).json()
  const lowest = await page.evaluate(async (address) => {
    const picture = await createImageBitmap(await (await fetch(address)).blob())
    const context = new OffscreenCanvas(picture.width, picture.height).getContext('2d')
    context?.drawImage(picture, 0, 0)
    return [...(context?.getImageData(picture.width / 2, picture.height - 4, 1, 1).data ?? [])]
  }, data)
  expect(lowest[1]).toBeLessThan(120)
})

// Nobody is signed in here, because the script that does so would also run inside the web page.
test('a web page inside the app reaches neither its storage nor its scripts', async ({ page, backend: _ }) => {
  const probe = `<script>
    const reach = (read) => { try { return String(read()) } catch { return 'out of reach' } }
    document.write(reach(() => localStorage.store), ', ', reach(() => parent.document.title))
  </script>`
  await page.route('**/probe', (route) => route.fulfill({ contentType: 'text/html', body: probe }))
  const address = new URL('/probe', test.info().project.use.baseURL).href
  await page.goto(`/#/web?url=${encodeURIComponent(address)}&title=Probe`)
  await expect(page.getByRole('heading', { name: 'Probe' })).toBeVisible()
  await expect(page.frameLocator('iframe').getByText('out of reach, out of reach')).toBeVisible()
})
