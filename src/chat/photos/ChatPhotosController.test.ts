import { expect, test, vi } from 'vitest'
import { ChatPhotosController } from './ChatPhotosController'

test('ten pictures a page, six pages, though all look alike', async () => {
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
