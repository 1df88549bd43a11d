import { beforeEach, expect, test, vi } from 'vitest'
import { connected } from '../../kit/controller'
import { ApiError, unreachable } from '../../service/api/result'
import { noteChange, rereadAll } from '../../service/heldRecords'
import { PagedListController } from './PagedListController'

interface Row {
  id: string
}
const pageSize = 3
/** What the back end holds; tests change it between two requests. */
let stored: string[]
let fails: boolean
let failure: number

class Rows extends PagedListController<Row> {
  asked: number[] = []

  async fetchPage(pageNumber: number) {
    this.asked.push(pageNumber)
    if (fails) return { error: new ApiError('lost', failure) }
    const start = (pageNumber - 1) * pageSize
    const list = stored.slice(start, start + pageSize).map((id) => ({ id }))
    return { data: { list, hasNextPage: start + pageSize < stored.length } }
  }
  remove(id: string) {
    stored = stored.filter((other) => other !== id)
    this.removeItem(this.items.find((row) => row.id === id) as Row)
  }
  /** Goes through the whole list, as the user scrolls. */
  async lookThrough() {
    for (let place = 0; place < this.items.length; place++) {
      this.see(this.items.slice(place, place + 2))
      while (this.isRenewing) await Promise.resolve()
    }
  }
  get ids() {
    return this.items.map(({ id }) => id).join('')
  }
}

beforeEach(() => {
  stored = [...'abcdefgh']
  fails = false
  failure = unreachable
})
async function rowsWithTwoPages() {
  const rows = new Rows()
  await rows.refreshFirstPage()
  await rows.loadNextPage()
  expect(rows.ids).toBe('abcdef')
  return rows
}

test('what a lost connection kept away comes once it is back, without being asked for', async () => {
  const rows = new Rows()
  fails = true
  await rows.refreshFirstPage()
  await rows.refreshFirstPage()
  expect(rows.status).toBe('STATUS_ERROR')
  const connect = async () => {
    connected.emit()
    await new Promise((done) => setTimeout(done))
  }
  // The phone is in a network again, but nothing gets through yet.
  await connect()
  fails = false
  await connect()
  expect(rows.ids).toBe('abc')
  fails = true
  await rows.loadNextPage()
  fails = false
  await connect()
  expect(rows.ids).toBe('abcdef')
  // What was refused would be refused again.
  failure = 404
  fails = true
  await rows.loadNextPage()
  await connect()
  expect(rows.asked).toEqual([1, 1, 1, 1, 2, 2, 3])
})

test('out of sight, what a lost connection kept away waits until it is seen', async () => {
  const rows = new Rows()
  const hide = rows.appear()
  fails = true
  await rows.refreshFirstPage()
  hide()
  connected.emit()
  connected.emit()
  expect(rows.asked).toEqual([1])
  fails = false
  rows.appear()
  await vi.waitFor(() => expect([rows.ids, rows.asked]).toEqual(['abc', [1, 1]]))
})

test('after a removal the next page skips no row', async () => {
  const rows = await rowsWithTwoPages()
  rows.remove('b')
  await rows.loadNextPage()
  expect(rows.ids).toBe('acdefgh')
})
test('a row that was pushed into the next page comes once', async () => {
  const rows = await rowsWithTwoPages()
  stored.unshift('z')
  await rows.loadNextPage()
  expect(rows.ids).toBe('abcdefgh')
})
test('a changed copy takes the place of its item; one that is not listed changes nothing', async () => {
  const rows = await rowsWithTwoPages()
  const copy = { id: 'b' }
  expect([rows.replaceItem(copy), rows.replaceItem({ id: 'x' })]).toEqual([true, false])
  expect([rows.ids, rows.items[1]]).toEqual(['abcdef', copy])
})
test('a refresh of what is shown keeps its length and stays on screen', async () => {
  const rows = await rowsWithTwoPages()
  rows.appear()
  rows.see(rows.items)
  stored = [...'hgfedcba']
  const refreshed = rows.reread()
  expect([rows.status, rows.ids]).toEqual(['STATUS_CONTENT', 'abcdef'])
  await refreshed
  expect([rows.ids, rows.hasMore]).toEqual(['hgfedc', true])
})
test('a list that is out of sight requests nothing after changes, and everything at once when it is shown again', async () => {
  vi.useFakeTimers()
  const rows = await rowsWithTwoPages()
  const [hideList, hideCount] = [rows.appear(), rows.appear()]
  hideList()
  stored.unshift('z')
  await rows.reread()
  expect(rows.ids[0]).toBe('z')
  hideCount()
  rows.asked = []
  stored.unshift('y')
  for (const refresh of [rows.reread, rows.refreshSoon, rows.reread]) void refresh()
  await vi.advanceTimersByTimeAsync(1000)
  expect(rows.asked).toEqual([])
  rows.appear()
  await vi.advanceTimersByTimeAsync(500)
  expect([rows.asked, rows.ids[0]]).toEqual([[1], 'y'])
  vi.useRealTimers()
})
test('an empty list that may have gained something out of sight asks once when it is shown again, and does not say that it is empty', async () => {
  stored = []
  const rows = new Rows()
  await rows.refreshFirstPage()
  expect(rows.status).toBe('STATUS_EMPTY')
  rows.appear()()
  stored = ['a']
  rows.asked = []
  rereadAll()
  await rows.reread()
  rows.appear()
  expect(rows.status).toBe('STATUS_LOADING')
  await vi.waitFor(() => expect([rows.status, rows.ids, rows.asked]).toEqual(['STATUS_CONTENT', 'a', [1]]))
})
test('a list whose first page was deleted does not say that it is empty before the next items have moved up', async () => {
  vi.useFakeTimers()
  const rows = new Rows()
  await rows.refreshFirstPage()
  const behind = vi.spyOn(rows, 'fetchPage').mockResolvedValue({ data: { list: [], hasNextPage: true } })
  noteChange()
  await rows.refreshFirstPage()
  expect([rows.status, rows.ids]).toEqual(['STATUS_LOADING', ''])
  behind.mockRestore()
  rows.appear()
  await vi.advanceTimersByTimeAsync(3000)
  expect([rows.status, rows.ids]).toEqual(['STATUS_CONTENT', 'abc'])
  vi.useRealTimers()
})
test('a first load that fails says so, a later one keeps the items', async () => {
  vi.stubGlobal('setTimeout', vi.fn())
  const rows = new Rows()
  fails = true
  await rows.refreshFirstPage()
  expect(rows.status).toBe('STATUS_ERROR')
  fails = false
  await rows.refreshFirstPage()
  fails = true
  await rows.refreshFirstPage()
  expect([rows.status, rows.ids]).toEqual(['STATUS_CONTENT', 'abc'])
  vi.unstubAllGlobals()
})

const alphabet = 'abcdefghijklmnopqrstuvwx'
test.each([
  ['is new', 'zabcdefghijklmnopqrstuvwx'],
  ['is gone', 'abcdefghijkmnopqrstuvwx'],
  ['has moved up', 'xabcdefghijklmnopqrstuvw'],
  ['has moved down', 'bcdefghijklmnopqrstuvwxa'],
  ['is left', 'l'],
])('after a change elsewhere, only the pages near the screen are requested, and the rest later: one %s', async (_case, now) => {
  for (const place of [0, 10, 22]) {
    stored = [...alphabet]
    const rows = new Rows()
    await rows.refreshFirstPage()
    while (rows.hasMore) await rows.loadNextPage()
    rows.appear()
    rows.see(rows.items.slice(place, place + 2))
    rows.asked = []
    stored = [...now]
    await rows.reread()
    expect(rows.asked.length).toBeLessThan(4)
    await rows.lookThrough()
    while (rows.hasMore) await rows.loadNextPage()
    expect(rows.ids).toBe(now)
    rows.asked = []
    await rows.lookThrough()
    expect(rows.asked).toEqual([])
  }
})
