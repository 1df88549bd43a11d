import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { WorldBookRecord } from '../../records/worldBook'
import { fakeBackEnd, refusal } from '../../service/fakeBackEnd'
import { MessageRecordController } from './MessageRecordController'

const toasts: string[] = []
vi.mock('../../ui/feedback/toast', () => ({ showToast: (text: string) => toasts.push(text) }))

const timeOf = (place: number) => `2026-01-01 00:${String(place).padStart(2, '0')}:00`
const start = { role: 'user', msgType: 'PROMPT', content: '{"type":"start","text":""}' }
const move = { role: 'user', msgType: 'TEXT', content: '{"type":"text","text":"I wait."}' }

let story: object[]
const placeOf = (query: URLSearchParams) => story.findIndex((_, place) => timeOf(place) === query.get('lastChatTime'))
const backEnd = fakeBackEnd({
  'GET /chat/context/list/asc': ({ query }) => story.slice(placeOf(query) + 1, placeOf(query) + 11),
  'GET /chat/context/world/list': ({ query }) => {
    const end = placeOf(query) < 0 ? story.length : placeOf(query)
    return story.slice(Math.max(0, end - 10), end)
  },
})
let record: MessageRecordController
const openRecord = (...messages: object[]) => {
  story = messages.map((message, place) => ({ ...message, id: `m${place}`, chatTime: timeOf(place) }))
  record = new MessageRecordController(WorldBookRecord.of({ id: 'w1' }))
  record.onInit()
  return settled()
}
const settled = () => vi.waitFor(() => expect(record.isLoading).toBe(false))
const shown = () => record.items.map(({ id }) => Number(id?.slice(1)))
const places = (from: number, to: number) => Array.from({ length: to - from }, (_, index) => from + index)

beforeEach(() => {
  toasts.length = 0
})
afterEach(() => record.close())

test('a story is read back from its end, or on from its beginning', async () => {
  await openRecord(start, ...Array(34).fill(move))
  expect(shown()).toEqual(places(15, 35))
  await Promise.all([record.loadMore(), record.loadMore()])
  expect(shown()).toEqual(places(5, 35))
  await record.loadMore()
  expect([shown(), record.hasMore]).toEqual([places(1, 35), false])

  record.changeSort('oldest')
  await settled()
  expect([shown(), record.hasMore]).toEqual([places(1, 30), true])
  await record.loadMore()
  expect([shown(), record.hasMore]).toEqual([places(1, 35), false])
})

test('pages of the order that was left are dropped', async () => {
  const loaded = openRecord(...Array(50).fill(move))
  record.changeSort('oldest')
  await loaded
  await settled()
  expect(shown()).toEqual(places(0, 20))
})

test('a failed page is asked for again, and only a story without a line is empty', async () => {
  const { answers } = backEnd
  backEnd.answers = { GET: refusal(1001, 'Not now') }
  await openRecord(start)
  expect([record.status, toasts]).toEqual(['STATUS_ERROR', ['Not now']])
  backEnd.answers = answers
  await record.loadMore()
  expect(record.status).toBe('STATUS_EMPTY')
})
