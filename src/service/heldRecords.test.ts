import { afterEach, expect, test, vi } from 'vitest'
import { Controller } from '../kit/controller'
import { nav } from '../kit/navigator'
import { CharacterRecord } from '../records/character'
import { CharacterListItem } from '../records/characterParts'
import { Conversation } from '../records/chat'
import { UserRecord } from '../records/user'
import { WorldBookRecord } from '../records/worldBook'
import { apiGet, apiPost } from './api/ApiService'
import { noData, pageOf } from './api/envelope'
import { ApiError } from './api/result'
import { postAppEvent } from './events'
import { fakeBackEnd, noConnection, refusal } from './fakeBackEnd'
import { holdRecords, noteChange, type RecordHolder, sendShown, tellChanged, tellGone } from './heldRecords'

class Page extends Controller {}
const pages: Page[] = []
function holding<T>(held: T, holder: Omit<RecordHolder, 'held'> = {}) {
  const page = new Page()
  pages.push(page)
  holdRecords(page, { ...holder, held: () => held })
  return held
}
afterEach(() => {
  for (const page of pages.splice(0)) page.close()
})

const backEnd = fakeBackEnd()
const creator = { id: 'u1', nickname: 'Ada', blockState: 'NORMAL' }
const character = { id: 'c1', aiName: 'Mira', backStory: 'Once', aiRoleType: 'SANDBOX', creator }

test('a change reaches every copy, wherever it lies, and empties nothing that it does not tell', async () => {
  const page = holding(CharacterRecord.fromJson(character))
  const [chat] = holding([Conversation.fromJson({ id: 'chat', role: character })])
  const world = holding(WorldBookRecord.fromJson({ id: 'c1', name: 'Of the same id', aiRole: [character, { id: 'c2', aiName: 'Tom' }] }))
  const [item] = holding([CharacterListItem.fromJson({ roleId: 'c1', aiName: 'Mira', introduction: 'Once', type: 'SANDBOX' })])
  tellChanged(CharacterRecord.fromJson({ id: 'c1', aiName: 'Mia' }))
  await Promise.resolve()
  expect([page, chat?.role, world.aiRole?.[0]].map((shown) => [shown?.aiName, shown?.backStory])).toEqual(Array(3).fill(['Mia', 'Once']))
  expect([world.name, world.aiRole?.[1]?.aiName]).toEqual(['Of the same id', 'Tom'])
  expect(item).toMatchObject({ aiName: 'Mia', introduction: 'Once', type: 'SANDBOX' })
})

test.each([
  ['NORMAL', 'BLOCK', 'NORMAL'],
  // Whoever has blocked the user still does.
  ['BLOCKED', 'BLOCKED', 'BLOCKED'],
])('a creator who was %s is %s after a block and %s after its end, whatever shows them', async (before, during, after) => {
  const user = { ...creator, blockState: before }
  const held = [holding(CharacterRecord.fromJson({ ...character, creator: user })), holding(WorldBookRecord.fromJson({ creator: user }))]
  const states = () => held.map((work) => work.creator?.blockState)
  for (const [notice, state] of [
    ['blockOperations', during],
    ['unblockOperations', after],
  ] as const) {
    postAppEvent(notice, { userInfo: UserRecord.of({ id: 'u1' }) })
    await Promise.resolve()
    expect(states()).toEqual([state, state])
  }
})

test('a page shows what becomes of the record that it was given, whoever else still has that copy', async () => {
  nav.addRoutes({ '/character': { load: async () => ({ default: () => null }) } })
  const given = CharacterRecord.fromJson(character)
  void nav.openRoute('/character', given)
  await vi.waitFor(() => expect(nav.top?.args).toBe(given))
  tellChanged(UserRecord.of({ id: 'u1', nickname: 'Ada L.' }))
  await Promise.resolve()
  expect(given.creator?.nickname).toBe('Ada L.')
})

test('what is deleted or taken away is empty afterwards', async () => {
  const shown = holding(CharacterRecord.fromJson({ ...character, groupId: 7, backgroundImage: 'sea.webp' }))
  postAppEvent('deleteGroups', { groupIds: ['7'] })
  postAppEvent('chatBGChanged', { character: CharacterRecord.of({ id: 'c1', backgroundImage: undefined }) })
  await Promise.resolve()
  expect([shown.groupId, shown.backgroundImage, shown.aiName]).toEqual([0, undefined, 'Mira'])
})

test('what is new is read by whoever waits for it, until they close', async () => {
  const reread = vi.fn()
  holding([], { reread, rereadAfter: ['addDream'] })
  postAppEvent('addDream')
  postAppEvent('addEntity')
  await Promise.resolve()
  pages[0]?.close()
  postAppEvent('addDream')
  await Promise.resolve()
  expect(reread).toHaveBeenCalledOnce()
})

test('who reads right after a change reads once more, because the first read may not know of it', async () => {
  vi.useFakeTimers()
  const rereads = [vi.fn(), vi.fn(), vi.fn()]
  for (const reread of rereads) holding([], { reread })
  pages[0]?.latest()
  await vi.advanceTimersByTimeAsync(1000)
  noteChange()
  pages[1]?.latest()
  await vi.advanceTimersByTimeAsync(1000)
  noteChange()
  pages[1]?.latest()
  await vi.advanceTimersByTimeAsync(5000)
  vi.useRealTimers()
  expect(rereads.map(({ mock }) => mock.calls.length)).toEqual([0, 1, 0])
})

test('a covered page asks for nothing, and once for all changes when it is seen again, with its parts', async () => {
  const page = new Page()
  const part = page.child(new Page())
  pages.push(page)
  const [reread, rereadPart] = [vi.fn(), vi.fn()]
  holdRecords(page, { reread, rereadAfter: ['addDream'] })
  holdRecords(part, { reread: rereadPart, rereadUnseenAfter: ['addDream'] })
  const cover = page.appear()
  const change = async () => {
    postAppEvent('addDream')
    await Promise.resolve()
  }
  await change()
  // Whoever sees the part made the change there.
  expect([reread, rereadPart].map(({ mock }) => mock.calls.length)).toEqual([1, 0])
  cover()
  await change()
  await change()
  expect([reread, rereadPart].map(({ mock }) => mock.calls.length)).toEqual([1, 0])
  page.appear()
  expect([reread, rereadPart].map(({ mock }) => mock.calls.length)).toEqual([2, 1])
})

test('a reply has what the user has changed since it was asked for, while that is being sent, and a moment after', async () => {
  const [late, sending] = [Promise.withResolvers(), Promise.withResolvers<void>()]
  const old = { list: [{ ...character, isCollect: 'NO' }], total: 1 }
  backEnd.answers.GET = () => late.promise
  const read = async () => (await apiGet('/v1/page', pageOf(CharacterRecord))).data?.list[0]
  const shown = holding(CharacterRecord.fromJson({ ...character, isCollect: 'NO' }))

  const before = read()
  const send = async () => {
    await sending.promise
    return { data: undefined }
  }
  const change = sendShown(CharacterRecord.of({ id: 'c1', isCollect: false }), { isCollect: true }, send)
  const meanwhile = read()
  expect(shown.isCollect).toBe(true)
  tellChanged(UserRecord.of({ id: 'u1', nickname: 'Ada L.' }))
  sending.resolve()
  await change
  const after = read()
  late.resolve(old)
  const replies = await Promise.all([before, meanwhile, after])
  expect(replies.map((reply) => [reply?.isCollect, reply?.creator?.nickname])).toEqual([
    [true, 'Ada L.'],
    [true, 'Ada L.'],
    [true, 'Ada L.'],
  ])
})
test('what was deleted a moment ago is neither in a page that is read too early, nor counted there', async () => {
  backEnd.answers['GET /ai/role/page'] = { list: [character, { id: 'c2' }], total: 12 }
  tellGone(CharacterRecord.of({ id: 'c1' }))
  const { data } = await apiGet('/v1/ai/role/page', pageOf(CharacterRecord))
  expect([data?.list.map(({ id }) => id), data?.total]).toEqual([['c2'], 11])
})

test('a change that was refused is taken back, also in replies that come later', async () => {
  const late = Promise.withResolvers()
  backEnd.answers = { GET: () => late.promise, POST: refusal(1001, 'No') }
  const shown = holding(UserRecord.of({ id: 'u1', following: false }))
  const reading = apiGet('/v1/user', (data) => UserRecord.fromJson(data))
  await sendShown(shown, { following: true }, () => apiPost('/v1/follow', noData))
  late.resolve({ id: 'u1', following: 'NO' })
  expect([shown.following, (await reading).data?.following]).toEqual([false, false])
})
test('a change whose reply was lost is not taken back', async () => {
  const answers = [noConnection, () => null]
  backEnd.answers.POST = () => answers.shift()?.()
  const shown = holding(UserRecord.of({ id: 'u1', following: false }))
  const reply = await sendShown(shown, { following: true }, () => apiPost('/v1/follow', noData))
  expect([reply?.error, shown.following, answers.length]).toEqual([undefined, true, 0])
})

test.each([
  { refused: [], sent: [true, false], end: false },
  // The first change was refused, so the last one goes back to what was there before both.
  { refused: [true, false], sent: [true, false], end: false },
  { refused: [false], sent: [true, false], end: true },
])('of several taps in a row the last one counts, with $refused refused', async ({ refused, sent, end }) => {
  const shown = holding(CharacterRecord.of({ id: 'c1', isCollect: false }))
  const arrived: boolean[] = []
  const tap = (isCollect: boolean) =>
    sendShown(shown, { isCollect }, async () => {
      arrived.push(isCollect)
      await Promise.resolve()
      return (refused as boolean[]).includes(isCollect) ? { error: new ApiError('No', 1001) } : { data: isCollect }
    })
  const taps = [true, false, true, false].map(tap)
  expect(shown.isCollect).toBe(false)
  expect((await Promise.all(taps)).slice(0, 3)).toEqual([undefined, undefined, undefined])
  expect([arrived, shown.isCollect]).toEqual([sent, end])
})
