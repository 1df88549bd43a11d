import { afterEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { readStoredValue, writeStoredValue } from '../../phone/keyValueStore'
import { DreamImage } from '../../records/imageJobs'
import { worldBookDraftKey } from '../../service/storedValues'
import * as dialogs from '../../ui/overlays/confirmDialog'
import { openWorldBookCreate, startWorldBookFromAlbum } from './worldBookCreation'

afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

test('a draft stays until the world that replaces it has begun', async () => {
  const deleted: string[] = []
  vi.stubGlobal('fetch', async (address: string, { method }: RequestInit) => {
    if (method === 'DELETE') deleted.push(new URL(address, 'http://host').pathname)
    return Response.json({ code: 8200, data: method === 'GET' ? { list: [{ id: 'w1' }], total: 1 } : null })
  })
  vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue('cancel')
  vi.spyOn(nav, 'openRoute').mockResolvedValue(undefined)
  const chooseMode = vi.spyOn(nav, 'openSheet')

  chooseMode.mockResolvedValue(undefined)
  await openWorldBookCreate()
  writeStoredValue(worldBookDraftKey, { name: 'Tide' })
  await startWorldBookFromAlbum(new DreamImage())
  expect([deleted, readStoredValue(worldBookDraftKey)]).toEqual([[], { name: 'Tide' }])

  chooseMode.mockResolvedValue('DND')
  await startWorldBookFromAlbum(new DreamImage())
  await openWorldBookCreate()
  expect([deleted, readStoredValue(worldBookDraftKey)]).toEqual([['/v1/world/w1'], undefined])
})
