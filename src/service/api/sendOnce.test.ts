import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import * as clock from '../../kit/clock'
import { fakeBackEnd, noConnection, refusal } from '../fakeBackEnd'
import { ApiService, apiGet, apiPost, apiPut } from './ApiService'
import { type ApiResult, connectError } from './result'
import { sendOnce } from './sendOnce'

interface Folder {
  id: string
  name: string
}
/** What the back end has. */
let folders: Folder[]
const make = (name: string) => folders.push({ id: `id${folders.length}`, name })
type Way = 'made' | 'lost' | 'never arrives' | 'arrives late' | 'refused'
const ways: Record<Way, (name: string) => unknown> = {
  made: (name) => folders[make(name) - 1],
  lost: (name) => make(name) && noConnection(),
  'never arrives': noConnection,
  'arrives late': (name) => setTimeout(make, 1500, name) && noConnection(),
  refused: () => refusal(1001, 'No'),
}
/** What happens to the next requests. Requests after these succeed. */
let next: Way[]
const backEnd = fakeBackEnd({
  'GET /folders': () => [...folders],
  'POST /folders': ({ body }) => ways[next.shift() ?? 'made']((body as Folder).name),
})
const read = (data: unknown) => data as Folder[]
const readOne = (data: unknown) => data as Folder

/** The modules as one run of the app loads them. */
let app = { ApiService, sendOnce }
async function ask(name: string) {
  const reply = app.sendOnce({
    kind: 'folder',
    says: { name },
    send: () => apiPost('/v1/folders', readOne, { name }),
    look: () => apiGet('/v1/folders', read),
    isResult: (folder, said) => folder.name === said.name,
    addsOne: true,
  })
  await vi.advanceTimersByTimeAsync(5000)
  const { error, data } = await reply
  return error?.message ?? data?.name
}
const names = () => folders.map(({ name }) => name).join()
const sent = () => backEnd.sent.length

const storage = {
  setItem(this: Record<string, string>, key: string, text: string) {
    this[key] = text
  },
  removeItem(this: Record<string, string>, key: string) {
    delete this[key]
  },
}
beforeEach(() => {
  vi.useFakeTimers()
  folders = [{ id: 'old', name: 'Tales' }]
  next = []
  vi.stubGlobal('localStorage', Object.create(storage))
  app = { ApiService, sendOnce }
  ApiService.userId = `user ${Math.random()}`
})
afterEach(() => {
  ApiService.userId = undefined
  vi.useRealTimers()
})
/** The phone has ended the app, and the user opens it again. */
async function startAgain() {
  const { userId } = app.ApiService
  vi.resetModules()
  await (await import('../../phone/keyValueStore')).initStorage()
  app = { ...(await import('./ApiService')), ...(await import('./sendOnce')) }
  app.ApiService.userId = userId
}

test.each<[Way, string, string, number]>([
  ['lost', 'Tales', 'Tales,Tales', 1],
  ['arrives late', 'Tales', 'Tales,Tales', 1],
  ['never arrives', 'connect_error', 'Tales,Tales', 2],
  ['refused', 'No', 'Tales,Tales', 2],
])('a request that %s ends as "%s", and is sent again only if it has made nothing', async (way, outcome, left, requests) => {
  next = [way]
  expect(await ask('Tales')).toBe(outcome)
  if (outcome !== 'Tales') expect(await ask('Tales')).toBe('Tales')
  expect([names(), sent()]).toEqual([left, requests])
  // The earlier request is settled, so asking again makes another folder.
  await ask('Tales')
  expect(names()).toBe(`${left},Tales`)
})

test('what is made late is not made again, though the phone was set to another time meanwhile', async () => {
  vi.spyOn(clock, 'steadyTime').mockImplementation(() => performance.now())
  backEnd.answers['POST /folders'] = () => setTimeout(make, 7000, 'Tales') && noConnection()
  expect(await ask('Tales')).toBe('connect_error')
  vi.setSystemTime(Date.now() + 3_600_000)
  expect([await ask('Tales'), sent()]).toEqual(['Tales', 1])
  vi.restoreAllMocks()
})

test.each<[string, Way, string, string, number]>([
  ['done', 'lost', 'Tales', 'Tales,Tales', 1],
  ['done later', 'arrives late', 'Tales', 'Tales,Tales', 1],
  ['never heard of', 'never arrives', 'Tales', 'Tales,Tales', 2],
  ['done, and is nothing to the next one', 'lost', 'Songs', 'Tales,Tales,Songs', 2],
])('a request with which the app ended was %s', async (_case, way, name, left, requests) => {
  next = [way]
  const answer = backEnd.answers['POST /folders'] as (request: unknown) => unknown
  backEnd.answers['POST /folders'] = (request) => {
    void Promise.resolve(answer(request)).catch(() => {})
    return new Promise(() => {})
  }
  void ask('Tales')
  await vi.advanceTimersByTimeAsync(1)
  await startAgain()
  backEnd.answers['POST /folders'] = answer
  const asked = ask(name)
  await vi.advanceTimersByTimeAsync(30_000)
  expect(await asked).toBe(name)
  expect([names(), sent()]).toEqual([left, requests])
})

test.each<[string, () => unknown]>([
  ['whose reply was lost', noConnection],
  ['with which the app ended', () => new Promise(() => {})],
])('what is saved in the next run of the app comes after a change %s', async (_case, end) => {
  const done: unknown[] = []
  backEnd.answers.PUT = ({ body }) => setTimeout(() => done.push(body), 8000) && end()
  void apiPut('/v1/letter', read, { text: 'Dear' })
  await vi.advanceTimersByTimeAsync(1)
  await startAgain()
  backEnd.answers.PUT = ({ body }) => done.push(body)
  void (await import('./ApiService')).apiPut('/v1/letter', read, { text: 'Dearest' })
  await vi.advanceTimersByTimeAsync(11_000)
  expect(done).toEqual([{ text: 'Dear' }, { text: 'Dearest' }])
})

test('nothing is sent while the result of an earlier request cannot be looked up', async () => {
  next = ['lost']
  const list = backEnd.answers['GET /folders'] as () => object
  let reads = 0
  backEnd.answers['GET /folders'] = () => (reads++ ? refusal(1001, 'Not now') : list())
  expect([await ask('Tales'), sent()]).toEqual(['connect_error', 1])
  expect([await ask('Tales'), sent()]).toEqual(['Not now', 1])
  backEnd.answers['GET /folders'] = list
  expect([await ask('Tales'), sent(), names()]).toEqual(['Tales', 1, 'Tales,Tales'])
})

let begun: number
test.each<[string, () => ApiResult<number>, string, number]>([
  ['that is paid for is waited for', () => ({ data: 8 }), 'drawn', 1],
  ['that the back end begins late is waited for', () => ({ data: Date.now() < begun ? 9 : 8 }), 'drawn', 1],
  ['that was never paid for is asked for again', () => ({ data: 9 }), 'drawn', 2],
  ['of which nobody can tell is not asked for again', () => ({ error: connectError }), 'connect_error', 1],
])('a drawing %s', async (_case, paper, outcome, requests) => {
  let pictures: { id: string }[] = []
  const send = vi.fn(async () => (send.mock.calls.length > 1 ? { data: { id: 'drawn' } } : { error: connectError }))
  const draw = () =>
    sendOnce({
      kind: 'picture',
      says: {},
      send,
      look: async () => ({ data: pictures }),
      isResult: () => true,
      drawing: { longest: 60_000, paper: 9, readPaper: async () => paper() },
    })
  setTimeout(() => {
    pictures = [{ id: 'drawn' }]
  }, 40_000)
  begun = Date.now() + 8000
  for (const until of [7000, 13_000]) {
    void draw()
    await vi.advanceTimersByTimeAsync(until)
  }
  const again = draw()
  await vi.advanceTimersByTimeAsync(60_000)
  const { error, data } = await again
  expect([error?.message ?? data?.id, send.mock.calls.length]).toEqual([outcome, requests])
})

test('a drawing may begin after its connection has broken, however long that had held', async () => {
  let paper = 9
  const send = vi.fn(() => new Promise<ApiResult<Folder>>((reply) => setTimeout(reply, 20_000, { error: connectError })))
  const readPaper = async () => ({ data: paper })
  const drawing = { longest: 60_000, paper, readPaper }
  const draw = () => sendOnce({ kind: 'map', says: {}, send, look: async () => ({ data: [] }), isResult: () => true, drawing })
  setTimeout(() => paper--, 24_000)
  for (const time of [22_000, 30_000]) {
    void draw()
    await vi.advanceTimersByTimeAsync(time)
  }
  expect(send).toHaveBeenCalledOnce()
})

test('asked for twice at once, it is sent once; the next user has no part in it', async () => {
  expect(await Promise.all([ask('Tales'), ask('Tales')])).toEqual(['Tales', 'Tales'])
  expect(sent()).toBe(1)
  next = ['lost']
  await ask('Songs')
  ApiService.userId = 'next'
  await ask('Songs')
  expect(sent()).toBe(3)
})
