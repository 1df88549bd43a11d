import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { english, toLocale } from '../../i18n/locale'
import type { fetchCategoriesCached as Fetch } from './categories'

const json = (body: object) => new Response(JSON.stringify(body), { headers: { 'Content-Type': 'application/json' } })
const categories = [{ id: 'sea', name: 'Sea' }, { id: ' ', name: 'Blank' }, { name: 'None' }]
let replies: object[]
let asked: number
let fetchCategoriesCached: typeof Fetch

beforeEach(async () => {
  vi.useFakeTimers()
  asked = 0
  replies = []
  vi.stubGlobal('fetch', async () => {
    asked++
    return json(replies.shift() ?? { code: 8200, data: categories })
  })
  vi.resetModules()
  ;({ fetchCategoriesCached } = await import('./categories'))
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})
const ids = async (force = false) => (await fetchCategoriesCached('AI_ROLE', { force })).map(({ id }) => id)

test('all screens share one request and its categories, of which nameless ones are left out', async () => {
  expect(await Promise.all([ids(), ids(), ids(true)])).toEqual([['sea'], ['sea'], ['sea']])
  expect([await ids(), asked]).toEqual([['sea'], 1])
  await ids(true)
  expect(asked).toBe(2)
})
test.each([
  ['after two pauses', { code: 500 }, 3],
  ['at once when the login has expired', { code: 8402 }, 1],
])('a back end that fails is given up %s, and asked again the next time', async (_case, failure, attempts) => {
  replies = [failure, failure, failure].slice(0, attempts)
  const result = ids()
  await vi.advanceTimersByTimeAsync(10_000)
  expect([await result, asked]).toEqual([[], attempts])
  expect(await ids()).toEqual(['sea'])
})
test('another language has categories of its own', async () => {
  const { speak } = await import('../../i18n/translate')
  await ids()
  await speak(toLocale('ja') ?? english)
  await ids()
  expect(asked).toBe(2)
})
