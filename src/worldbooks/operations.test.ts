import { afterEach, expect, test, vi } from 'vitest'
import { WorldBookRecord } from '../records/worldBook'
import * as toasts from '../ui/feedback/toast'
import { changeWorldBookVisibility, removeWorldBook } from './operations'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})
test.each([
  ['w1', 8200, [true, true], ['PUT /world/update {"id":"w1","visible":"NO"}', 'DELETE /world/w1 '], 'success'],
  ['w1', 1001, [false, false], ['PUT /world/update {"id":"w1","visible":"NO"}', 'DELETE /world/w1 '], 'Not yours'],
  [undefined, 8200, [false, false], [], 'unknown_error'],
])('an author changes the world %s, answered with %i', async (id, code, done, requests, told) => {
  const sent: string[] = []
  vi.spyOn(toasts, 'showToast').mockImplementation(() => {})
  vi.stubGlobal('fetch', async (url: string, { method, body }: RequestInit) => {
    sent.push(`${method} ${url.replace(/.*\/v1/, '')} ${body ?? ''}`)
    return Response.json({ code, msg: 'Not yours' })
  })
  const worldBook = WorldBookRecord.of({ id })
  expect([await changeWorldBookVisibility(worldBook, 'PRIVATE'), await removeWorldBook(worldBook)]).toEqual(done)
  expect(sent).toEqual(requests)
  expect(toasts.showToast).toHaveBeenLastCalledWith(told)
})
