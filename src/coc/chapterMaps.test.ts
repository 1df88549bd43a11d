import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../kit/navigator'
import { CocChapter } from '../records/cocChapter'
import { UserRecord } from '../records/user'
import { subscribeAppEvent } from '../service/events'
import { sessionService } from '../session/SessionService'
import { drawChapterMap, isMapInWork, isMapUnlocked, unlockChapterMap } from './chapterMaps'

const toasts: string[] = []
vi.mock('../ui/feedback/toast', () => ({ showToast: (text: string) => toasts.push(text) }))

let answers: (() => object | Promise<object>)[]
let paid: string[]
const done = (data?: string) => () => ({ code: 8200, data })
const paperShort = () => ({ code: 1030, msg: 'No paper' })
const signIn = (id: string) => vi.spyOn(sessionService, 'currentUser', 'get').mockReturnValue(UserRecord.of({ id }))
const open = { closed: false }

beforeEach(() => {
  toasts.length = 0
  answers = []
  paid = []
  vi.spyOn(nav, 'openRoute').mockResolvedValue(true as never)
  vi.spyOn(sessionService, 'refreshCurrentUser').mockResolvedValue(undefined)
  vi.stubGlobal('fetch', async (address: string) => {
    paid.push(new URL(address, 'http://localhost').pathname)
    return Response.json(await answers.shift()?.())
  })
})
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test('a map is paid for once, and any copy of its chapter is unlocked for this player alone', async () => {
  signIn('u1')
  const reply = Promise.withResolvers<object>()
  answers = [() => reply.promise, done()]
  const chapter = CocChapter.of({ id: 'c1', unlockMap: 'NO' })
  const reloaded = chapter.copy()
  const first = unlockChapterMap(chapter, open)
  const second = unlockChapterMap(reloaded, open)
  await vi.waitFor(() => expect(isMapInWork(reloaded)).toBe(true))
  expect(await unlockChapterMap(reloaded, open)).toBe(false)
  reply.resolve(done()())
  expect(await Promise.all([first, second])).toEqual([true, false])
  expect(paid).toEqual(['/v1/coc/chapter/unlock-map/c1'])
  expect([isMapInWork(reloaded), isMapUnlocked(reloaded)]).toEqual([false, true])
  signIn('u2')
  expect(isMapUnlocked(reloaded)).toBe(false)
})

test.each([
  ['is offered again', open, 2, true],
  ['is offered no more once the screen is closed', { closed: true }, 1, false],
])('a map for which paper was short %s', async (_case, screen, offers, isDone) => {
  answers = [paperShort, done()]
  const chapter = CocChapter.of({ id: `short${offers}` })
  expect(await unlockChapterMap(chapter, screen)).toBe(isDone)
  expect(nav.openRoute).toHaveBeenCalledTimes(offers)
  expect([toasts, isMapInWork(chapter)]).toEqual([['photo_paper_supplement_title'], false])
})

test('a drawn map reaches all lists; without one the chapter keeps its own', async () => {
  answers = [done('new.webp'), done(''), () => ({ code: 1001, msg: 'Not now' })]
  const told: (string | undefined)[] = []
  const end = subscribeAppEvent('cocChapterChanged', ({ cocChapter }) => told.push(cocChapter.mapImage))
  const chapter = CocChapter.of({ id: 'c2', mapImage: 'old.webp' })
  for (const isDone of [true, true, false]) expect(await drawChapterMap(chapter, open)).toBe(isDone)
  end()
  expect([told, chapter.mapImage, toasts]).toEqual([['new.webp'], 'new.webp', ['Not now']])
})
