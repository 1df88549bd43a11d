import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { UserRecord } from '../../records/user'
import { fakeBackEnd, refusal } from '../../service/fakeBackEnd'
import { sessionService } from '../../session/SessionService'
import { ChapterListState } from './ChapterListState'

/** Nine chapters; the player is in the sixth. */
const reached = 5
const pageSize = 2
let fails: (up: boolean) => boolean
let asked: string[]
let chapters: ChapterListState

fakeBackEnd({
  'GET /coc/chapter/page': ({ query }) => {
    const up = query.get('up') === 'true'
    const page = Number(query.get('pageNum'))
    asked.push(`${up ? 'up' : 'down'}${page}`)
    const side = Array.from({ length: 9 }, (_, sort) => ({ id: `c${sort}`, sort })).filter(({ sort }) => sort < reached === up)
    const start = up ? Math.max(0, side.length - page * pageSize) : (page - 1) * pageSize
    const end = up ? side.length - (page - 1) * pageSize : page * pageSize
    const data = { list: side.slice(start, end), total: side.length, hasNextPage: page * pageSize < side.length }
    return fails(up) ? refusal(1001, 'Not now') : data
  },
})
beforeEach(() => {
  fails = () => false
  asked = []
  vi.spyOn(sessionService, 'currentUser', 'get').mockReturnValue(UserRecord.of({ id: 'u1' }))
  chapters = new ChapterListState('w1', pageSize)
  chapters.knownCount = 4
})
afterEach(() => {
  chapters.close()
  vi.restoreAllMocks()
})
const shown = () => chapters.chapters.map(({ sort }) => sort).join('')

test('chapters load from the player’s place in both directions', async () => {
  expect([chapters.count, chapters.status]).toEqual([4, 'STATUS_LOADING'])
  await chapters.load()
  expect([shown(), chapters.count, chapters.startIndex]).toEqual(['3456', 9, 1])
  await Promise.all([chapters.loadEarlier(), chapters.loadEarlier(), chapters.loadLater()])
  expect(shown()).toBe('12345678')
  await chapters.loadEarlier()
  await chapters.loadEarlier()
  expect([shown(), chapters.hasEarlier]).toEqual(['012345678', false])
  expect(asked).toEqual(['down1', 'up1', 'up2', 'down2', 'up3'])
})

test('a side whose first page failed starts again from there', async () => {
  fails = (up) => up
  await chapters.load()
  chapters.knownCount = 8
  expect([shown(), chapters.status, chapters.hasEarlier, chapters.count]).toEqual(['56', 'STATUS_CONTENT', true, 8])
  fails = () => false
  await chapters.loadEarlier()
  expect([shown(), chapters.count]).toEqual(['3456', 9])
})

test('without any chapter the list says whether there is none or it failed', async () => {
  fails = () => true
  await chapters.load()
  expect(chapters.status).toBe('STATUS_ERROR')
  fails = () => false
  await chapters.load()
  expect(chapters.status).toBe('STATUS_CONTENT')
})

test('both sides give a stranger the same chapters, which are shown once', async () => {
  vi.spyOn(sessionService, 'currentUser', 'get').mockReturnValue(undefined)
  await chapters.load()
  expect([shown(), asked]).toEqual(['56', ['down1', 'down1']])
})
