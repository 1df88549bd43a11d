import { beforeEach, expect, test, vi } from 'vitest'
import { initStorage, readStoredValue, writeStoredValue } from '../phone/keyValueStore'
import { storedServerChannel } from './config'
import * as stored from './storedValues'

let kept: string | null = null
const written: string[] = []
vi.mock('../phone/storage', () => ({
  readStorage: async () => (kept === null ? {} : { store: kept }),
  writeStorage: async (_item: string, value: string) => {
    await Promise.resolve()
    written.push(value)
  },
}))
beforeEach(() => {
  written.length = 0
})

test.each([null, '', 'no json', '[1]', '{"_token_key":'])('a store that holds %j is an empty one', async (content) => {
  kept = content
  await initStorage()
  expect(readStoredValue('_token_key')).toBeUndefined()
})

test('values of another form count as missing, and leave the others alone', async () => {
  const wrong = { user_info_key: '{"id":7}', search_history: 'dragons', socket_IO_channel: 'channel7' }
  kept = JSON.stringify({ ...wrong, unlocked_album_key: [1], noticed_version_key: '1.2.3' })
  await initStorage()
  const read = [stored.readStoredUser(), stored.readSearchHistory(), stored.readUnlockedAlbumIds()]
  expect(read).toEqual([undefined, undefined, undefined])
  expect([storedServerChannel(), stored.readNoticedVersion()]).toEqual(['channel0', '1.2.3'])
})

test('a written value is there at once, and the last state is the one that lasts', async () => {
  kept = null
  await initStorage()
  for (const version of ['1', '2', undefined, '3']) stored.saveNoticedVersion(version)
  writeStoredValue('folder', 12345678901234567890n)
  expect([stored.readNoticedVersion(), readStoredValue('folder')]).toEqual(['3', 12345678901234567890n])
  await vi.waitFor(() => expect(written.at(-1)).toBe('{"noticed_version_key":"3","folder":12345678901234567890}'))
})
