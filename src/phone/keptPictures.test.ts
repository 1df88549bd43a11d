import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type KeptFile, KeptPictures } from './keptPictures'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** A device with some pictures, the oldest first, and room for so many bytes. */
function deviceWith(sizes: readonly number[], room = Number.POSITIVE_INFINITY) {
  const files: KeptFile[] = sizes.map((size, time) => ({ key: `${time}`, size, time }))
  const pictures = new KeptPictures<string>({
    keyOf: (address) => address,
    has: async (address) => files.some(({ key }) => key === address),
    find: async (address) => files.find(({ key }) => key === address)?.key,
    async download(address) {
      if (files.reduce((sum, { size }) => sum + size, 1) > room) throw new Error('write failed: ENOSPC (No space left on device)')
      files.push({ key: address, size: 1, time: files.length })
      return { file: address }
    },
    keep: async () => {},
    list: async () => [...files],
    remove: async (key) =>
      void files.splice(
        files.findIndex((file) => file.key === key),
        1,
      ),
  })
  return { read: (address: string) => pictures.read(address, async (file) => file), kept: () => files.map(({ key }) => key).join(' ') }
}

test('on a device without room, the oldest pictures go for the new ones, once for several', async () => {
  const { read, kept } = deviceWith([5, 5, 5, 5], 20)
  expect(await Promise.all(['new', 'newer'].map(read))).toEqual(['new', 'newer'])
  expect(kept()).toBe('2 3 new newer')
})
test('a device that can never make room says so', async () => {
  await expect(deviceWith([5], 0).read('new')).rejects.toThrow('ENOSPC')
})
test('too many pictures are tidied up in a short run too', async () => {
  const { read, kept } = deviceWith([100_000_000, 100_000_000, 100_000_000, 100_000_000])
  await read('new')
  await vi.advanceTimersByTimeAsync(15_000)
  expect(kept()).toBe('2 3 new')
})
