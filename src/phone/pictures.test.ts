import { expect, test, vi } from 'vitest'
import { readPicture } from './pictures'

// How an iPhone downloads: with progress reports it opens a session for each picture that is never closed, and it accepts
// any amount of data.
const phone = vi.hoisted(() => ({ sessions: 0, files: new Map<string, number>(), hasFolder: false }))
vi.mock('./platform', () => ({ isNative: true, platform: 'ios' }))
vi.mock('@capacitor/core', () => ({ Capacitor: { convertFileSrc: (uri: string) => uri } }))
vi.mock('@capacitor/filesystem', () => ({
  Directory: { Cache: 'cache' },
  Filesystem: {
    addListener: async () => {},
    async mkdir() {
      phone.hasFolder = true
    },
    readdir: async () => ({ files: [] }),
    getUri: async ({ path }: { path: string }) => ({ uri: path }),
    async downloadFile({ path, progress, headers }: { path: string; progress: boolean; headers?: { Range?: string } }) {
      if (progress) phone.sessions++
      if (!phone.hasFolder) throw new Error('Error downloading file: open failed: ENOENT (No such file or directory)')
      phone.files.set(path, Number(headers?.Range?.match(/^bytes=0-(\d+)$/)?.[1] ?? Number.POSITIVE_INFINITY) + 1)
    },
    async rename({ from, to }: { from: string; to: string }) {
      phone.files.set(to, phone.files.get(from) ?? 0)
      phone.files.delete(from)
    },
  },
}))

test('an endless picture is cut off, and no connection stays open', async () => {
  const source = await readPicture('https://host/endless.png', async (found) => found)
  expect([...phone.files]).toEqual([[source, 50_000_000]])
  expect(phone.sessions).toBe(0)
})

test('pictures load again after the phone has cleared the cache', async () => {
  const read = () =>
    readPicture('https://host/lamp.png', async (source) => {
      if (!phone.files.has(source)) throw new Error('Not found')
      return source
    })
  const source = await read()
  phone.files.clear()
  phone.hasFolder = false
  expect(await read()).toBe(source)
})
