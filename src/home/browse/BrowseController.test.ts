import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { register } from '../../kit/registry'
import { CharacterRecord } from '../../records/character'
import { UserRecord } from '../../records/user'
import { connectError, unknownError } from '../../service/api/result'
import { postAppEvent } from '../../service/events'
import { fakeBackEnd, noConnection } from '../../service/fakeBackEnd'
import { tellChanged } from '../../service/heldRecords'
import { saveLastChatCharacterMap } from '../../service/storedValues'
import { BrowseController } from './BrowseController'

const entry = (roleId: string, type = 'NORMAL') => ({ roleId, aiName: roleId, type, isCollect: 'NO' })

const backEnd = fakeBackEnd({ GET: [entry('a'), entry('b'), entry('c'), entry('d'), entry('e')] })
let feed: BrowseController
beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  feed.close()
  saveLastChatCharacterMap(undefined)
  vi.useRealTimers()
})
async function openFeed() {
  feed = register(new BrowseController())
  await vi.advanceTimersByTimeAsync(0)
  return feed
}
const ids = () => feed.items.map(({ roleId }) => roleId).join('')
const excluded = (request: string) => request.match(/(?<=excludeIds=)\w/g)?.join('')

test('the creation chatted with last comes first, as it is now', async () => {
  saveLastChatCharacterMap(entry('z'))
  backEnd.answers['GET /ai/role/z'] = { id: 'z', aiName: 'Zora' }
  await openFeed()
  expect(ids()).toBe('zabcde')
  expect(feed.items[0]?.aiName).toBe('Zora')
  expect(backEnd.asked.map(excluded)).toContain('z')
})

test('a back end out of reach is asked four times, then only when the user wants it', async () => {
  backEnd.answers.GET = noConnection
  await openFeed()
  await vi.advanceTimersByTimeAsync(60_000)
  expect([backEnd.asked.length, feed.failure]).toEqual([4, connectError])
  backEnd.answers.GET = []
  await feed.loadMore()
  expect(feed.failure).toBe(unknownError)
  backEnd.answers.GET = [entry('a')]
  await feed.loadMore()
  expect([ids(), feed.failure]).toEqual(['a', undefined])
})

test('a feed that lost its connection goes on when its last creation is touched, and not before', async () => {
  await openFeed()
  backEnd.answers.GET = noConnection
  feed.turnedTo(3)
  await vi.advanceTimersByTimeAsync(60_000)
  backEnd.answers.GET = [entry('f')]
  feed.resume()
  await vi.advanceTimersByTimeAsync(0)
  expect(ids()).toBe('abcde')
  feed.index = 4
  feed.resume()
  await vi.advanceTimersByTimeAsync(0)
  expect(ids()).toBe('abcdef')
})

test('near its end the feed asks once for what it does not hold yet', async () => {
  await openFeed()
  backEnd.asked = []
  backEnd.answers.GET = [entry('f')]
  feed.turnedTo(1)
  expect(backEnd.asked).toHaveLength(0)
  feed.turnedTo(2)
  feed.turnedTo(3)
  await vi.advanceTimersByTimeAsync(150)
  expect(backEnd.asked.map(excluded)).toEqual(['abcde'])
  expect(ids()).toBe('abcdef')
})

test('one more creation follows the one on screen, and never comes twice', async () => {
  await openFeed()
  const late = Promise.withResolvers()
  backEnd.answers.GET = ({ query }) => (query.get('limit') === '1' ? [entry('x')] : late.promise)
  feed.turnedTo(2)
  await vi.advanceTimersByTimeAsync(1000)
  await feed.serveOneMore()
  late.resolve([entry('x'), entry('y')])
  await vi.advanceTimersByTimeAsync(0)
  expect([ids(), feed.currentItem?.roleId, feed.currentCard.item?.roleId]).toEqual(['abcxdey', 'x', 'x'])
})

test('a favourite mark lands on the creation that was tapped, wherever the user has gone', async () => {
  await openFeed()
  const [tapped] = feed.items
  backEnd.answers['POST /collect'] = { source: 'AI_ROLE', accessoryMap: { id: 'a', aiName: 'a', isCollect: 'YES' } }
  const marking = feed.toggleFavorite(tapped)
  expect(feed.isMarkingCurrent).toBe(true)
  feed.turnedTo(3)
  expect(feed.isMarkingCurrent).toBe(false)
  await marking
  expect(feed.items.map(({ isCollect }) => isCollect)).toEqual([true, false, false, false, false])
})

test('a change made on another screen reaches every entry of that character, and no world book of the same id', async () => {
  backEnd.answers.GET = [entry('a'), entry('a', 'COC'), entry('b'), entry('a', 'SANDBOX')]
  await openFeed()
  tellChanged(CharacterRecord.of({ id: 'a', aiName: 'New' }))
  await vi.advanceTimersByTimeAsync(0)
  expect(feed.items.map(({ aiName }) => aiName)).toEqual(['New', 'a', 'b', 'New'])
})

test('what a blocked author has made leaves the feed, and what is on screen stays there', async () => {
  backEnd.answers.GET = [{ ...entry('a'), creator: { id: 'u1' } }, entry('b'), { ...entry('c'), creator: { id: 'u1' } }, entry('d')]
  await openFeed()
  feed.turnedTo(1)
  const late = Promise.withResolvers()
  backEnd.answers.GET = () => late.promise
  void feed.loadMore()
  postAppEvent('blockOperations', { userInfo: UserRecord.of({ id: 'u1' }) })
  await vi.advanceTimersByTimeAsync(0)
  expect([ids(), feed.currentItem?.roleId]).toEqual(['bd', 'b'])
  late.resolve([{ ...entry('e'), creator: { id: 'u1' } }, entry('f')])
  await vi.advanceTimersByTimeAsync(0)
  expect(ids()).toBe('bdf')
})
