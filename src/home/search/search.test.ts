import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { spellingsOf } from '../../creations/search/spellings'
import { fakeBackEnd } from '../../service/fakeBackEnd'
import { readSearchHistory, saveSearchHistory } from '../../service/storedValues'
import { SearchController } from './SearchController'

let delays: Record<string, number>
const backEnd = fakeBackEnd({
  GET: async ({ query }) => {
    const word = query.get('name') ?? ''
    await new Promise((done) => setTimeout(done, delays[word] ?? 0))
    return { list: [{ id: word, name: word }] }
  },
})
const asked = () => backEnd.asked.map((request) => request.replace(/&.*/, ''))
beforeEach(() => {
  vi.useFakeTimers()
  delays = {}
  saveSearchHistory([])
})
afterEach(() => vi.useRealTimers())
function searchFor(search: SearchController, text: string) {
  search.onSearchTextChanged(text)
  search.submitSearch({ force: true })
}

test('a slow answer to the word before never replaces the newer one', async () => {
  const search = new SearchController()
  delays = { fox: 500 }
  searchFor(search, 'fox')
  searchFor(search, ' owl ')
  await vi.advanceTimersByTimeAsync(1000)
  expect(asked()).toEqual(['GET /world/keyword?name=fox', 'GET /world/keyword?name=owl'])
  expect(search.worldBooks.items.map(({ name }) => name)).toEqual(['owl'])
})
test('each tab searches once for the same word', async () => {
  const search = new SearchController('fox')
  search.tabs.select(2)
  expect(asked()).toEqual([])
  search.submitSearch({ force: true })
  search.tabs.select(0)
  search.tabs.select(2)
  expect(asked()).toEqual(['GET /user/page?nickname=fox', 'GET /world/keyword?name=fox'])
})
test('the newest twenty searches are kept, each once', () => {
  const search = new SearchController()
  for (let word = 1; word <= 21; word++) searchFor(search, `word ${word}`)
  searchFor(search, 'word 5')
  expect(search.searchHistory.slice(0, 3)).toEqual(['word 5', 'word 21', 'word 20'])
  expect([search.searchHistory.length, search.searchHistory.at(-1)]).toEqual([20, 'word 2'])
  search.deleteHistoryEntry('word 5')
  expect(readSearchHistory()).toEqual(search.searchHistory)
  expect(search.searchHistory[0]).toBe('word 21')
})
test.each([
  ['mi', 'Mimi and MI', ['Mi', 'mi', 'MI']],
  ['a.b', 'a.b axb', ['a.b']],
  ['', 'Mimi', []],
])('%o is written in %o as %o', (keyword, text, found) => expect(spellingsOf(keyword, text)).toEqual(found))
