import { afterEach, expect, test, vi } from 'vitest'
import { browserPictures } from './browserPictures'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('a picture is fetched though another window keeps the database locked', async () => {
  vi.useFakeTimers()
  vi.stubGlobal('indexedDB', { open: () => ({}) })
  vi.stubGlobal('fetch', async () => new Response('lamp', { headers: { 'content-type': 'image/png' } }))
  const read = browserPictures.read('https://host/lamp.png', (file) => file.text())
  await vi.runAllTimersAsync()
  expect(await read).toBe('lamp')
})
