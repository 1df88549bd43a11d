import { afterEach, expect, test, vi } from 'vitest'

afterEach(() => {
  vi.resetModules()
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const silent = { transaction: () => ({ objectStore: () => ({ getAllKeys: () => ({}), put: () => ({}) }) }) }
const opened = () => {
  const request = { result: silent, onsuccess: () => {} }
  setTimeout(() => request.onsuccess())
  return request
}
test.each([
  ['does not open', () => ({})],
  ['opens, but says nothing', opened],
])('a picture is fetched though the database %s', async (_case, open) => {
  vi.useFakeTimers()
  vi.stubGlobal('indexedDB', { open })
  const { browserPictures } = await import('./browserPictures')
  vi.stubGlobal('fetch', async () => new Response('lamp', { headers: { 'content-type': 'image/png' } }))
  const read = browserPictures.read('https://host/lamp.png', (file) => file.text())
  await vi.runAllTimersAsync()
  expect(await read).toBe('lamp')
})
