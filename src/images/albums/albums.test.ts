import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { register } from '../../kit/registry'
import { DreamImage } from '../../records/imageJobs'
import { postAppEvent } from '../../service/events'
import { fakeBackEnd, noConnection } from '../../service/fakeBackEnd'
import * as toast from '../../ui/feedback/toast'
import * as dialogs from '../../ui/overlays/confirmDialog'
import { AlbumListController } from './AlbumListController'

let album: ReturnType<typeof picture>[]
let deleted: (string | null)[]
/** Requests for pages are answered once this promise settles. */
let gate: Promise<unknown> | undefined
const picture = (id: string, roleId = '0') => ({ id, jobId: `job-${id}`, roleId })
const backEnd = fakeBackEnd({
  'GET /album/page': async ({ query }) => {
    const all = album.filter(({ roleId }) => query.get('dream') === 'false' || roleId !== '0')
    await gate
    return { list: query.get('pageNum') === '1' ? all : [], total: all.length, hasNextPage: false }
  },
  'DELETE /album/batch': ({ query }) => {
    deleted.push(query.get('ids'))
    album = album.filter(({ id }) => !query.get('ids')?.split(',').includes(id))
  },
})
const settled = () => new Promise((done) => setTimeout(done, 5))

beforeEach(() => {
  album = [picture('a', 'odile'), picture('b'), picture('c')]
  deleted = []
  gate = undefined
  vi.spyOn(toast, 'showToast').mockImplementation(() => {})
  vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue('confirm')
})
afterEach(() => vi.restoreAllMocks())

async function openAlbum() {
  const albums = register(new AlbumListController())
  await albums.loadOnce()
  return albums
}
const idsIn = ({ items }: AlbumListController) => items.map(({ id }) => id).join('')
const arrive = async (id: string) => {
  album = [picture(id), ...album]
  postAppEvent('albumHasBeAdded', { album: DreamImage.fromJson(picture(id)) })
  await settled()
}

test('deletes what was marked, whatever arrives while the user is asked', async () => {
  const albums = await openAlbum()
  albums.startMarking()
  for (const item of albums.items.slice(1)) albums.toggle(item)
  vi.mocked(dialogs.showConfirmDialog).mockImplementation(async () => {
    await arrive('n')
    await albums.refreshFirstPage()
    return 'confirm'
  })
  await albums.deleteMarked()
  await settled()
  expect([deleted, idsIn(albums), albums.albumTotal, albums.marked]).toEqual([['b,c'], 'na', 2, undefined])
  albums.close()
})

test('a picture that arrives while the list loads is not lost', async () => {
  const albums = await openAlbum()
  let open = () => {}
  gate = new Promise<void>((done) => {
    open = done
  })
  const refreshing = albums.refreshFirstPage()
  await arrive('n')
  open()
  await refreshing
  await settled()
  expect([idsIn(albums), albums.albumTotal]).toEqual(['nabc', 4])
  albums.close()
})

test('among the pictures for dreams only those of a character show, and the whole album is still counted', async () => {
  const albums = await openAlbum()
  albums.showOnly(true)
  await settled()
  await arrive('n')
  expect([idsIn(albums), albums.albumTotal]).toEqual(['a', 4])
  albums.close()
})

test('the first pictures of an album stay when it is read again', async () => {
  album = []
  const albums = await openAlbum()
  await arrive('n')
  albums.see(albums.items)
  album = [picture('o'), ...album]
  postAppEvent('refreshAlbumList')
  await settled()
  expect([idsIn(albums), albums.status]).toEqual(['on', 'STATUS_CONTENT'])
  albums.close()
})

test('a new picture does not stand for an album that could not be read', async () => {
  const { 'GET /album/page': read = null } = backEnd.answers
  backEnd.answers['GET /album/page'] = noConnection
  const albums = await openAlbum()
  await arrive('n')
  expect([idsIn(albums), albums.status]).toEqual(['', 'STATUS_ERROR'])
  backEnd.answers['GET /album/page'] = read
  await arrive('o')
  expect(idsIn(albums)).toBe('onabc')
  albums.close()
})
