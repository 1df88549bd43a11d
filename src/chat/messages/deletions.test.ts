import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ChatMessage } from '../../records/chat'
import { ApiService } from '../../service/api/ApiService'
import { fakeBackEnd, noConnection } from '../../service/fakeBackEnd'
import { forgetTexts } from '../../service/unsentTexts'
import { signInAs } from '../../session/signInAs'
import { resetConversation } from '../api'
import { deleteMessages, isBeingDeleted, untilDeleted } from './deletions'

const message = ChatMessage.of({ id: 'm1', chatTime: '2026-01-01 10:00:00' })
const backEnd = fakeBackEnd()
const read = 'GET /chat/context/list/asc'
const seconds = () => Math.round(performance.now() / 1000)

beforeEach(() => {
  vi.useFakeTimers({ now: 0 })
  signInAs('mira')
  forgetTexts('mira')
  backEnd.answers[read] = [{ id: 'm1' }]
})
afterEach(() => void vi.useRealTimers())

/** The connection breaks at once, and the back end carries the request out so many milliseconds later. */
async function reset(work: number) {
  backEnd.answers.DELETE = () => {
    setTimeout(() => Object.assign(backEnd.answers, { [read]: [] }), work)
    return noConnection()
  }
  const told = deleteMessages('hana', message, () => resetConversation('hana', true)).then(({ error }) => [error?.message, seconds()])
  await vi.advanceTimersByTimeAsync(13_000)
  return told
}

test.each([
  ['is told so once it is done', 8000, [undefined, 8]],
  ['is told when it never happens', 1e9, ['connect_error', 12]],
])('who resets a chat while the connection breaks %s, and it is asked for once', async (_what, work, told) => {
  expect(await reset(work)).toEqual(told)
  expect([isBeingDeleted('hana'), backEnd.asked.filter((request) => request.startsWith('DELETE')).length]).toEqual([false, 1])
})

test('a request that breaks off late may still be carried out when its user is told, so nothing is said before', async () => {
  backEnd.answers.DELETE = () => new Promise((_, fail) => setTimeout(fail, 7000, new TypeError('Failed to fetch')))
  void deleteMessages('hana', message, () => resetConversation('hana', true))
  await vi.advanceTimersByTimeAsync(13_000)
  expect(isBeingDeleted('hana')).toBe(true)
})

test('a request that was under way when the session ended may still be carried out when the same user is back', async () => {
  backEnd.answers.DELETE = () => new Promise((_, fail) => setTimeout(fail, 3000, new TypeError('Failed to fetch')))
  ApiService.token = 'former'
  void deleteMessages('hana', message, () => resetConversation('hana', true))
  await vi.advanceTimersByTimeAsync(1000)
  ApiService.token = undefined
  await vi.advanceTimersByTimeAsync(3000)
  expect(isBeingDeleted('hana')).toBe(true)
})

test('without a connection they are told soon, and what became of it is known with the next one', async () => {
  backEnd.answers[read] = noConnection
  expect(await reset(1e9)).toEqual(['connect_error', 2])
  expect([await untilDeleted('hana'), isBeingDeleted('hana'), isBeingDeleted('nova')]).toEqual([false, true, false])
  backEnd.answers[read] = []
  expect([await untilDeleted('hana'), isBeingDeleted('hana')]).toEqual([true, false])
})
