import { expect, test, vi } from 'vitest'
import { ChatPhotosController } from './ChatPhotosController'

test('six pages of ten pictures each are loaded, although they all look the same', async () => {
  vi.useFakeTimers()
  const photos = new ChatPhotosController()
  photos.start()
  await vi.advanceTimersByTimeAsync(2000)
  expect(photos.items.length).toBe(10)
  while (photos.hasMore) {
    void photos.loadNextPage()
    await vi.advanceTimersByTimeAsync(2000)
  }
  expect(photos.items.length).toBe(60)
  photos.close()
  vi.useRealTimers()
})
