import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { JsonMap } from '../../kit/json'
import { subscribeAppEvent } from '../events'
import { fakeBackEnd, noConnection, refusal } from '../fakeBackEnd'
import { apiPut } from './ApiService'
import { noData } from './envelope'

/** What the back end has stored. */
let stored: JsonMap
const store = (body: unknown) => Object.assign(stored, body)
const backEnd = fakeBackEnd()
const save = (body: JsonMap) => apiPut('/v1/letter', noData, body)

beforeEach(() => {
  vi.useFakeTimers()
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
  ['what follows a refusal', { id: 'l1', text: 'Dearest' }, () => vi.advanceTimersByTimeAsync(10_000).then(refuse)],
])('%s is sent at once', async (_case, body, prepare) => {
  await loseReply(4)
  await prepare?.()
  await save(body)
  expect(backEnd.sent.at(-1)).toEqual(body)
})
test('what is shown is read again ten seconds after a lost reply, or once there is a network', async () => {
  const [read, phone] = [vi.fn(), new EventTarget()]
  const stop = subscribeAppEvent('lostChangesSettled', read)
  vi.stubGlobal('addEventListener', phone.addEventListener.bind(phone))
  const calls = []
  for (const onLine of [true, false]) {
    vi.stubGlobal('navigator', { onLine })
    await loseReply(4)
    await vi.advanceTimersByTimeAsync(10_000)
    calls.push(read.mock.calls.length)
  }
  phone.dispatchEvent(new Event('online'))
  await Promise.resolve()
  expect([...calls, read.mock.calls.length]).toEqual([1, 1, 2])
  stop()
})
async function refuse() {
  backEnd.answers.PUT = refusal(1001, 'No')
  await save({ id: 'l1', text: 'Rude' })
}
