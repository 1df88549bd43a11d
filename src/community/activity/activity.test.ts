import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { register } from '../../kit/registry'
import * as toasts from '../../ui/feedback/toast'
import { ActivityController } from './ActivityController'

const pageOf = (pageNum: number, count: number) =>
  Array.from({ length: count }, (_, place) => ({ roleId: `${pageNum}-${place}`, type: place ? 'NORMAL' : 'COC' }))
let asked: string[]
beforeEach(() => {
  asked = []
  vi.spyOn(toasts, 'showToast').mockImplementation(() => {})
  vi.spyOn(nav, 'openRoute').mockResolvedValue(undefined as never)
  vi.stubGlobal('fetch', async (address: string) => {
    const { pathname, searchParams } = new URL(address, 'http://host')
    asked.push(pathname.replace('/v1', ''))
    const pageNum = Number(searchParams.get('pageNum'))
    const data = pathname.endsWith('/list') ? pageOf(pageNum, pageNum === 1 ? 10 : 0) : { id: '1-0', title: '#Night' }
    return Response.json(pathname.endsWith('/1-1') ? { code: 1004, msg: 'Gone' } : { code: 8200, data })
  })
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

test('a full page promises another one, and an empty one ends the list', async () => {
  const activity = register(new ActivityController({ id: 'a/b' }))
  await vi.waitFor(() => expect([activity.activity?.title, activity.hasMore]).toEqual(['#Night', true]))
  await activity.loadNextPage()
  expect([activity.items.length, activity.hasMore]).toEqual([10, false])
  expect(asked).toContain('/activity/topic/a%2Fb')
})

test('an entry opens as what it is; one that is gone says so', async () => {
  const activity = register(new ActivityController({ id: 'a' }))
  await vi.waitFor(() => expect(activity.items.length).toBe(10))
  for (const entry of activity.items.slice(0, 2)) await activity.open(entry)
  expect(vi.mocked(nav.openRoute).mock.calls.map(([route]) => route)).toEqual(['/world-book-detail'])
  expect(toasts.showToast).toHaveBeenCalledExactlyOnceWith('Gone')
})

test('a link that names no event leads to an empty page', async () => {
  const activity = register(new ActivityController(undefined))
  await vi.waitFor(() => expect(activity.status).toBe('STATUS_EMPTY'))
  expect(asked).toEqual([])
})
