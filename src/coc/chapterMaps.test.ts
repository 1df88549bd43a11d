import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Controller } from '../kit/controller'
import { nav } from '../kit/navigator'
import { CocChapter } from '../records/cocChapter'
import { UserRecord } from '../records/user'
import { fakeBackEnd, noConnection, refusal } from '../service/fakeBackEnd'
import { holdRecords } from '../service/heldRecords'
import { sessionService } from '../session/SessionService'
import { drawChapterMap, isMapInWork, isMapUnlocked, unlockChapterMap } from './chapterMaps'

const toasts: string[] = []
vi.mock('../ui/feedback/toast', () => ({ showToast: (text: string) => toasts.push(text) }))

let answers: unknown[]
const backEnd = fakeBackEnd({ POST: () => answers.shift() })
const signIn = (id: string) => vi.spyOn(sessionService, 'currentUser', 'get').mockReturnValue(UserRecord.of({ id }))
const open = { closed: false }

beforeEach(() => {
  toasts.length = 0
  vi.spyOn(nav, 'openRoute').mockResolvedValue(true as never)
  vi.spyOn(sessionService, 'refreshCurrentUser').mockResolvedValue(undefined)
})
afterEach(() => {
  vi.restoreAllMocks()
  vi.useRealTimers()
})

test('a map is paid for once, and any copy of its chapter is unlocked for this player alone', async () => {
  signIn('u1')
  const reply = Promise.withResolvers()
  answers = [reply.promise, null]
  const chapter = CocChapter.of({ id: 'c1', unlockMap: false })
  const reloaded = chapter.copy()
  const first = unlockChapterMap(chapter, open)
  const second = unlockChapterMap(reloaded, open)
  await vi.waitFor(() => expect(isMapInWork(reloaded)).toBe(true))
  expect(await unlockChapterMap(reloaded, open)).toBe(false)
  reply.resolve(null)
  expect(await Promise.all([first, second])).toEqual([true, false])
  expect(backEnd.asked).toEqual(['POST /coc/chapter/unlock-map/c1'])
  expect([isMapInWork(reloaded), isMapUnlocked(reloaded)]).toEqual([false, true])
  signIn('u2')
  expect(isMapUnlocked(reloaded)).toBe(false)
})

test('a map that is unlocked after its reply was lost is shown at once', async () => {
  vi.useFakeTimers()
  let unlockMap = 'NO'
  answers = [noConnection()]
  backEnd.answers['GET /coc/chapter/late'] = () => ({ id: 'late', unlockMap })
  const unlocking = unlockChapterMap(CocChapter.of({ id: 'late' }), open)
  setTimeout(() => {
    unlockMap = 'YES'
  }, 8000)
  await vi.advanceTimersByTimeAsync(15_000)
  expect([await unlocking, toasts, backEnd.asked.filter((asked) => asked.startsWith('POST')).length]).toEqual([true, [], 1])
})

test.each([
  ['is offered again', open, 2, true],
  ['is offered no more once the screen is closed', { closed: true }, 1, false],
])('a map for which paper was short %s', async (_case, screen, offers, isDone) => {
  answers = [refusal(1030, 'No paper'), null]
  const chapter = CocChapter.of({ id: `short${offers}` })
  expect(await unlockChapterMap(chapter, screen)).toBe(isDone)
  expect(nav.openRoute).toHaveBeenCalledTimes(offers)
  expect([toasts, isMapInWork(chapter)]).toEqual([['photo_paper_supplement_title'], false])
})

test('a drawn map reaches all lists; without one the chapter keeps its own', async () => {
  answers = ['new.webp', '', refusal(1001, 'Not now')]
  const told: (string | undefined)[] = []
  const chapter = CocChapter.of({ id: 'c2', mapImage: 'old.webp' })
  const listed = chapter.copy()
  const page = new (class extends Controller {})()
  holdRecords(page, { held: () => listed, changed: () => told.push(listed.mapImage) })
  for (const isDone of [true, true, false]) expect(await drawChapterMap(chapter, open)).toBe(isDone)
  page.close()
  expect([told, chapter.mapImage, toasts]).toEqual([['new.webp'], 'new.webp', ['Not now']])
})
