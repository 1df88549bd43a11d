import { beforeEach, expect, test, vi } from 'vitest'
import type { PageData } from '../../service/api/envelope'
import { ApiError, type ApiResult } from '../../service/api/result'
import { showToast } from '../feedback/toast'
import { PagedListController } from './PagedListController'

vi.mock('../feedback/toast', () => ({ showToast: vi.fn() }))
beforeEach(() => vi.mocked(showToast).mockClear())

type Reply = ApiResult<PageData<string>>
const page = (list: string[], hasNextPage = true): Reply => ({ data: { list, total: 9, hasNextPage } })
const failure: Reply = { error: new ApiError('No luck', 500) }

class Names extends PagedListController<string> {
  asked: number[] = []
  waiting: PromiseWithResolvers<Reply>[] = []
  allowed = true
  override canLoad() {
    return this.allowed
  }
  fetchPage(pageNumber: number) {
    this.asked.push(pageNumber)
    const reply = Promise.withResolvers<Reply>()
    this.waiting.push(reply)
    return reply.promise
  }
  /** Answers the oldest request that is still open. */
  async answer(reply: Reply | Error) {
    const oldest = this.waiting.shift()
    if (reply instanceof Error) oldest?.reject(reply)
    else oldest?.resolve(reply)
    await new Promise((done) => setTimeout(done))
  }
}
const loaded = async () => {
  const names = new Names()
  void names.loadOnce()
  await names.answer(page(['a', 'b']))
  return names
}

test('page 1 replaces the items, later pages follow them, and the end is known', async () => {
  const names = await loaded()
  void names.loadNextPage()
  await names.answer(page(['c'], false))
  void names.loadNextPage()
  expect(names).toMatchObject({ items: ['a', 'b', 'c'], asked: [1, 2], totalCount: 9, status: 'STATUS_CONTENT' })
  void names.refreshFirstPage()
  expect(names.status).toBe('STATUS_CONTENT')
  await names.answer(page([], false))
  expect(names).toMatchObject({ items: [], pageNumber: 1, status: 'STATUS_EMPTY' })
})

test('a failed page gives one toast, keeps the items and can be asked for again', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  const names = await loaded()
  for (const reply of [failure, new Error('broken')]) {
    void names.loadNextPage()
    await names.answer(reply)
  }
  expect(vi.mocked(showToast).mock.calls).toEqual([['No luck'], ['unknown_error']])
  void names.loadNextPage()
  await names.answer(page(['c']))
  expect(names).toMatchObject({ items: ['a', 'b', 'c'], asked: [1, 2, 2, 2], status: 'STATUS_CONTENT' })
  log.mockRestore()
})

test('a page that comes after the list was asked for anew is dropped, also when it failed', async () => {
  const names = await loaded()
  void names.loadNextPage()
  void names.refreshFirstPage()
  void names.refreshFirstPage()
  await names.answer(page(['late']))
  await names.answer(failure)
  expect(names.items).toEqual(['a', 'b'])
  await names.answer(page(['new']))
  expect(names).toMatchObject({ items: ['new'], pageNumber: 1, status: 'STATUS_CONTENT' })
  expect(showToast).not.toHaveBeenCalled()
  void names.loadNextPage()
  expect(names.asked.at(-1)).toBe(2)
})

test('a second call for the next page brings the page behind it', async () => {
  const names = await loaded()
  void names.loadNextPage()
  void names.loadNextPage()
  await names.answer(page(['c']))
  await names.answer(page(['d'], false))
  expect(names).toMatchObject({ items: ['a', 'b', 'c', 'd'], asked: [1, 2, 3] })
})

test('a list that may not load is emptied without a request', async () => {
  const names = await loaded()
  names.allowed = false
  await names.refreshFirstPage()
  expect(names).toMatchObject({ items: [], totalCount: 0, status: 'STATUS_EMPTY', asked: [1] })
})

test('the first load is asked for once', () => {
  const names = new Names()
  void names.loadOnce()
  void names.loadOnce()
  expect(names.asked).toHaveLength(1)
})
