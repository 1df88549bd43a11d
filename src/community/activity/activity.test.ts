import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { register } from '../../kit/registry'
import { fakeBackEnd, refusal } from '../../service/fakeBackEnd'
import * as toasts from '../../ui/feedback/toast'
import { ActivityController } from './ActivityController'

const firstPage = Array.from({ length: 10 }, (_, place) => ({ roleId: `1-${place}`, type: place ? 'NORMAL' : 'COC' }))
const backEnd = fakeBackEnd({
  'GET /activity/topic/': { title: '#Night' },
  'GET /activity/list': ({ query }) => (query.get('pageNum') === '1' ? firstPage : []),
  'GET /world/1-0': { id: '1-0' },
  'GET /ai/role/1-1': refusal(1004, 'Gone'),
})
beforeEach(() => {
  vi.spyOn(toasts, 'showToast').mockImplementation(() => {})
  vi.spyOn(nav, 'openRoute').mockResolvedValue(undefined as never)
})
afterEach(() => vi.restoreAllMocks())

test('a full page promises another one, and an empty one ends the list', async () => {
  const activity = register(new ActivityController({ id: 'a/b' }))
  await vi.waitFor(() => expect([activity.activity?.title, activity.hasMore]).toEqual(['#Night', true]))
  await activity.loadNextPage()
  expect([activity.items.length, activity.hasMore]).toEqual([10, false])
  expect(backEnd.asked).toContain('GET /activity/topic/a%2Fb')
})

test('an entry opens as what it is; one that is gone says so', async () => {
  const activity = register(new ActivityController({ id: 'a' }))
  await vi.waitFor(() => expect(activity.items.length).toBe(10))
  for (const entry of activity.items.slice(0, 2)) await activity.open(entry)
  expect(vi.mocked(nav.openRoute).mock.calls.map(([route]) => route)).toEqual(['/world-book-detail'])
  expect(toasts.showToast).toHaveBeenCalledExactlyOnceWith('Gone')
})
