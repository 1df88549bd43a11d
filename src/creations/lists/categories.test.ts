import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { english, toLocale } from '../../i18n/locale'
import { fakeBackEnd, refusal } from '../../service/fakeBackEnd'
import type { fetchCategoriesCached as Fetch } from './categories'

const categories = [{ id: 'sea', name: 'Sea' }, { id: ' ', name: 'Blank' }, { name: 'None' }]
const backEnd = fakeBackEnd({ GET: categories })
let fetchCategoriesCached: typeof Fetch

beforeEach(async () => {
  vi.useFakeTimers()
  vi.resetModules()
  ;({ fetchCategoriesCached } = await import('./categories'))
})
afterEach(() => vi.useRealTimers())
const ids = async (force = false) => (await fetchCategoriesCached('AI_ROLE', { force })).map(({ id }) => id)

test('all screens share one request and its categories, of which nameless ones are left out', async () => {
  expect(await Promise.all([ids(), ids(), ids(true)])).toEqual([['sea'], ['sea'], ['sea']])
  expect([await ids(), backEnd.asked.length]).toEqual([['sea'], 1])
  await ids(true)
  expect(backEnd.asked).toHaveLength(2)
})
test.each([
  ['after two pauses', refusal(500), 3],
  ['at once when the login has expired', refusal(8402), 1],
])('a back end that fails is given up %s, and asked again the next time', async (_case, failure, attempts) => {
  backEnd.answers.GET = failure
  const result = ids()
  await vi.advanceTimersByTimeAsync(10_000)
  expect([await result, backEnd.asked.length]).toEqual([[], attempts])
  backEnd.answers.GET = categories
  expect(await ids()).toEqual(['sea'])
})
test('another language has categories of its own', async () => {
  const { switchLanguage } = await import('../../i18n/translate')
  await ids()
  await switchLanguage(toLocale('ja') ?? english)
  await ids()
  expect(backEnd.asked).toHaveLength(2)
})
