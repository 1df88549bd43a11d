import { afterEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { readStoredValue, writeStoredValue } from '../../phone/keyValueStore'
import { DreamImage } from '../../records/imageJobs'
import { fakeBackEnd } from '../../service/fakeBackEnd'
import { worldBookDraftKey } from '../../service/storedValues'
import * as dialogs from '../../ui/overlays/confirmDialog'
import { openWorldBookCreate, startWorldBookFromAlbum } from './worldBookCreation'

const backEnd = fakeBackEnd({ 'GET /world/draft': { list: [{ id: 'w1' }], total: 1 }, 'DELETE /world/w1': null })
const deleted = () => backEnd.asked.filter((request) => request.startsWith('DELETE'))
afterEach(() => vi.restoreAllMocks())

test('a draft stays until the world that replaces it has begun', async () => {
  vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue('cancel')
  vi.spyOn(nav, 'openRoute').mockResolvedValue(undefined)
  const chooseMode = vi.spyOn(nav, 'openSheet')

  chooseMode.mockResolvedValue(undefined)
  await openWorldBookCreate()
  writeStoredValue(worldBookDraftKey, { name: 'Tide' })
  await startWorldBookFromAlbum(new DreamImage())
  expect([deleted(), readStoredValue(worldBookDraftKey)]).toEqual([[], { name: 'Tide' }])

  chooseMode.mockResolvedValue('DND')
  await startWorldBookFromAlbum(new DreamImage())
  await openWorldBookCreate()
  expect([deleted(), readStoredValue(worldBookDraftKey)]).toEqual([['DELETE /world/w1'], undefined])
})
