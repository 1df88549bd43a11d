import { afterEach, expect, test, vi } from 'vitest'
import { WorldBookRecord } from '../records/worldBook'
import { fakeBackEnd, refusal } from '../service/fakeBackEnd'
import * as toasts from '../ui/feedback/toast'
import { changeWorldBookVisibility, removeWorldBook } from './operations'

const backEnd = fakeBackEnd()
afterEach(() => vi.restoreAllMocks())
const changes = ['PUT /world/update', 'DELETE /world/w1']
test.each([
  ['changes a world', 'w1', {}, [true, true], changes, 'success'],
  ['is refused', 'w1', refusal(1001, 'Not yours'), [false, false], [...changes, 'GET /world/w1'], 'Not yours'],
  ['changes nothing without an id', undefined, {}, [false, false], [], 'unknown_error'],
])('an author %s', async (_case, id, answer, done, requests, told) => {
  backEnd.answers = { GET: { id: 'w1' }, PUT: answer, DELETE: answer }
  vi.spyOn(toasts, 'showToast').mockImplementation(() => {})
  const worldBook = WorldBookRecord.of({ id })
  expect([await changeWorldBookVisibility(worldBook, 'PRIVATE'), await removeWorldBook(worldBook)]).toEqual(done)
  expect(backEnd.asked).toEqual(requests)
  expect(backEnd.sent).toEqual(id ? [{ id, visible: 'NO' }] : [])
  expect(toasts.showToast).toHaveBeenLastCalledWith(told)
})
test.each([
  ['a private character takes part', { mode: 'DND', aiRole: [{ id: 'a', visible: 'NO' }] }, 'world_book_edit_hidden_character_notice'],
  ['its cover was flagged', { mode: 'COC', nsfw: 'YES' }, 'world_book_prohibited_public_desc'],
])('a world stays private while %s, whatever the list knows of it', async (_case, world, told) => {
  backEnd.answers = { GET: { id: 'w1', ...world }, PUT: {} }
  vi.spyOn(toasts, 'showToast').mockImplementation(() => {})
  expect(await changeWorldBookVisibility(WorldBookRecord.of({ id: 'w1' }), 'PUBLIC')).toBe(false)
  expect([backEnd.asked, vi.mocked(toasts.showToast).mock.calls]).toEqual([['GET /world/w1'], [[told]]])
})
