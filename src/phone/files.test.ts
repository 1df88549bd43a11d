import { expect, test, vi } from 'vitest'
import { appendText, removeFolder, removeLeftovers, shareTextFile } from './files'

const phone = vi.hoisted(() => ({ files: new Set<string>(), shared: [] as string[] }))
const at = ({ directory, path }: { directory: string; path: string }) => `${directory}/${path}`
vi.mock('./platform', () => ({ isNative: true }))
vi.mock('@capacitor/share', () => ({ Share: { share: async ({ files }: { files: string[] }) => phone.shared.push(...files) } }))
vi.mock('@capacitor/filesystem', () => ({
  Directory: { Cache: 'cache', Library: 'library', Temporary: 'tmp', External: 'own' },
  Encoding: {},
  Filesystem: {
    appendFile: async (file: never) => phone.files.add(at(file)),
    getUri: async (file: never) => ({ uri: at(file) }),
    deleteFile: async (file: never) => phone.files.delete(at(file)),
    async rmdir(folder: never) {
      for (const file of phone.files) if (file.startsWith(`${at(folder)}/`)) phone.files.delete(file)
    },
    async readdir(folder: { directory: string; path: string }) {
      const start = at(folder)
      const inside = [...phone.files].filter((file) => file.startsWith(start)).map((file) => file.slice(start.length).split('/'))
      if (!inside.length) throw new Error('No such folder')
      return { files: inside.map(([name, deeper]) => ({ name, type: deeper ? 'directory' : 'file' })) }
    },
  },
}))

test('the log is shared without a copy; leftover photos are deleted', async () => {
  await appendText('logs/log_1.txt', 'now')
  await shareTextFile('logs/log_1.txt', 'Log')
  const kept = ['cache/logs/log_1.txt', 'cache/pictures/a1', 'tmp/download.tmp', 'library/voices/a.jpg']
  const left = ['cache/edit_1.jpg', 'tmp/photo-1.jpg', 'own/Pictures/JPEG_1.jpg']
  for (const file of [...kept, ...left]) phone.files.add(file)
  await removeLeftovers()
  expect([phone.shared, [...phone.files]]).toEqual([['cache/logs/log_1.txt'], kept])
  await removeFolder('logs')
  expect([...phone.files]).toEqual(kept.slice(1))
})
