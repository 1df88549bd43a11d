import { afterEach, expect, test, vi } from 'vitest'
import { WorldBookRecord } from '../records/worldBook'
import { fakeBackEnd, refusal } from '../service/fakeBackEnd'
import * as toasts from '../ui/feedback/toast'
import { changeWorldBookVisibility, removeWorldBook } from './operations'

const backEnd = fakeBackEnd()
afterEach(() => vi.restoreAllMocks())
const changes = [['PUT /world/update', 'DELETE /world/w1'], [{ id: 'w1', visible: 'NO' }]]
test.each([
  ['changes a world', 'w1', {}, [true, true], changes, 'success'],
  ['is refused', 'w1', refusal(1001, 'Not yours'), [false, false], changes, 'Not yours'],
  ['changes nothing without an id', undefined, {}, [false, false], [[], []], 'unknown_error'],
])('an author %s', async (_case, id, answer, done, requests, told) => {
  backEnd.answers = { PUT: answer, DELETE: answer }
  vi.spyOn(toasts, 'showToast').mockImplementation(() => {})
  const worldBook = WorldBookRecord.of({ id })
  expect([await changeWorldBookVisibility(worldBook, 'PRIVATE'), await removeWorldBook(worldBook)]).toEqual(done)
  expect([backEnd.asked, backEnd.sent]).toEqual(requests)
  expect(toasts.showToast).toHaveBeenLastCalledWith(told)
})
