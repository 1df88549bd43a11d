import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { JsonMap } from '../../kit/json'
import { alone, storedKeys } from '../../phone/keyValueStore'
import { subscribeAppEvent } from '../events'
import { fakeBackEnd, noConnection, refusal } from '../fakeBackEnd'
import { forgetTexts } from '../unsentTexts'
import { ApiService, apiPut } from './ApiService'
import { noData } from './envelope'

/** What the back end has stored. */
let stored: JsonMap
const store = (body: unknown) => Object.assign(stored, body)
const backEnd = fakeBackEnd()
const save = (body: JsonMap) => apiPut('/v1/letter', noData, body)

beforeEach(() => {
  vi.useFakeTimers()
  read.mockClear()
  stored = {}
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/** Saves a letter, whose reply is lost. */
async function loseReply(seconds: number) {
  backEnd.answers.PUT = ({ body }) => setTimeout(store, seconds * 1000, body) && noConnection()
  expect((await save({ id: 'l1', text: 'Dear' })).error).toBeDefined()
  backEnd.answers.PUT = ({ body }) => store(body)
}

test.each([1, 4, 8])('what was saved last stays, though the back end carries out an earlier request %i s later', async (seconds) => {
  await loseReply(seconds)
  const saved = save({ id: 'l1', text: 'Dearest' })
  await vi.advanceTimersByTimeAsync(20_000)
  expect([(await saved).error, stored.text]).toEqual([undefined, 'Dearest'])
})

test.each<[string, JsonMap, (() => unknown)?]>([
  ['the same again', { id: 'l1', text: 'Dear' }],
  ['something else of it', { id: 'l1', to: 'Od' }],
  ['another thing', { id: 'l2', text: 'Hello' }],
  ['what has to fail without a network', { id: 'l1', text: 'Dearest' }, () => vi.stubGlobal('navigator', { onLine: false })],
  ['what follows a refusal', { id: 'l1', text: 'Dearest' }, () => saveRudely(refusal(1001, 'No'))],
  ['what follows the answer 429', { id: 'l1', text: 'Dearest' }, () => saveRudely(new Response('', { status: 429 }))],
  ['what follows a change that is under way', { id: 'l1', text: 'Dearest' }, () => saveRudely(new Promise(() => {}))],
])('%s is sent at once', async (_case, body, prepare) => {
  await loseReply(4)
  await prepare?.()
  await save(body)
  expect(backEnd.sent.at(-1)).toEqual(body)
})

test('a change that still waits when its user logs out leaves nothing on the phone', async () => {
  ApiService.token = 'a token'
  await loseReply(4)
  void save({ id: 'l1', text: 'Dearest' })
  ApiService.token = undefined
  forgetTexts(undefined)
  await vi.advanceTimersByTimeAsync(20_000)
  expect(storedKeys(alone)).toEqual([])
})

/** What open screens are told once nothing lost can arrive any more. */
const read = vi.fn()
subscribeAppEvent('lostChangesSettled', read)
test('what is shown is read again ten seconds after a lost reply, or once there is a network', async () => {
  const phone = new EventTarget()
  vi.stubGlobal('addEventListener', phone.addEventListener.bind(phone))
  const calls = []
  for (const onLine of [true, false]) {
    vi.stubGlobal('navigator', { onLine })
    await loseReply(4)
    await vi.advanceTimersByTimeAsync(10_000)
    calls.push(read.mock.calls.length)
  }
  vi.stubGlobal('navigator', { onLine: true })
  phone.dispatchEvent(new Event('online'))
  await Promise.resolve()
  expect([...calls, read.mock.calls.length]).toEqual([1, 1, 2])
})
test.each<[string, number, () => unknown]>([
  ['an answer, if only 503', 0, () => saveRudely(new Response('', { status: 503 }))],
  ['a change that was sent again and has arrived', 0, () => loseReply(1).then(() => save({ id: 'l1', text: 'Dear' }))],
  ['a change of something else', 1, () => loseReply(1).then(() => save({ id: 'l1', to: 'Od' }))],
])('after %s, what is shown is read again %i times', async (_case, times, send) => {
  void send()
  await vi.advanceTimersByTimeAsync(30_000)
  expect(read).toHaveBeenCalledTimes(times)
})
/** Once the lost request is over, another is sent. */
async function saveRudely(answer: object) {
  await vi.advanceTimersByTimeAsync(10_000)
  backEnd.answers.PUT = answer
  void save({ id: 'l1', text: 'Rude' })
  await vi.advanceTimersByTimeAsync(0)
  backEnd.answers.PUT = ({ body }) => store(body)
}
