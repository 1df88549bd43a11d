import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeBackEnd, noConnection, refusal } from '../fakeBackEnd'
import { ApiService, apiGet, apiPost, apiPut } from './ApiService'
import { ApiError, type ApiResult, connectError, longestWork, readsBehind } from './result'
import { everyPage, removeOnce, sendOnce } from './sendOnce'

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

test('what is saved in the next run of the app comes after a change whose reply was lost', async () => {
  const done: unknown[] = []
  backEnd.answers.PUT = ({ body }) => setTimeout(() => done.push(body), 8000) && noConnection()
  await apiPut('/v1/letter', read, { text: 'Dear' })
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

const refused = new ApiError('No', 1001)
test.each<[string, ApiError, ApiResult<boolean>[], string]>([
  ['is gone, though the reply was lost', connectError, [{ data: false }], 'deleted'],
  ['is gone, though the first read is older', connectError, [{ data: true }, { data: false }], 'deleted'],
  ['another device has deleted', refused, [{ data: false }], 'deleted'],
  ['is still there', refused, [{ data: true }], 'No'],
  ['is still there, for the request was lost', connectError, Array(9).fill({ data: true }), 'connect_error'],
  ['may still be there', connectError, Array(9).fill({ error: connectError }), 'connect_error'],
])('deleting what %s', async (_case, error, reads, outcome) => {
  const reply = removeOnce(
    async () => ({ error }),
    async () => reads.shift() ?? { data: false },
  )
  await vi.advanceTimersByTimeAsync(5000)
  expect((await reply).error?.message ?? 'deleted').toBe(outcome)
})

const never = Number.POSITIVE_INFINITY
const works = [0, 1000, 2200, 8000, never]
test.each(
  works.flatMap((work) => [0, readsBehind].flatMap((late) => [true, false].map((isSentAgain) => [work, late, isSentAgain] as const))),
)(
  'what became of a deletion is told as it is: the connection breaks, it is done after %d ms, reads are %d ms late, sent again: %s',
  async (work, late, isSentAgain) => {
    const [made, start] = [performance.now() - 100, performance.now()]
    let gone = start + work
    const isGone = () => performance.now() >= gone
    const send = vi.fn(async (): Promise<ApiResult<undefined>> => {
      if (send.mock.calls.length === 1) return { error: connectError }
      if (isGone()) return { error: refused }
      gone = performance.now()
      return { data: undefined }
    })
    const isThere = async () => ({ data: performance.now() - late >= made && performance.now() - late < gone })
    const told = removeOnce(send, isThere, isSentAgain && send).then(({ error }) => [error?.message ?? 'deleted', isGone()])
    await vi.advanceTimersByTimeAsync(longestWork + readsBehind)
    expect(await told).toEqual(isSentAgain || work < never ? ['deleted', true] : ['connect_error', false])
    const isKnownGone = work + late <= readsBehind
    expect(send).toHaveBeenCalledTimes(isSentAgain && !isKnownGone ? 2 : 1)
  },
)

test('asked for twice at once, it is sent once; the next user has no part in it', async () => {
  expect(await Promise.all([ask('Tales'), ask('Tales')])).toEqual(['Tales', 'Tales'])
  expect(sent()).toBe(1)
  next = ['lost']
  await ask('Songs')
  ApiService.userId = 'next'
  await ask('Songs')
  expect(sent()).toBe(3)
})

test.each([
  ['the same page again and again', () => [{ id: 'a' }], 1],
  ['ever new ones', (page: number) => [{ id: `${page}` }], 100],
])('a list of which the back end always has another page ends: %s', async (_case, list, length) => {
  const { data } = await everyPage(async (page) => ({ data: { list: list(page), hasNextPage: true } }))
  expect(data).toHaveLength(length)
})
