import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { register } from '../../kit/registry'
import type { CreationGroup } from '../../records/folders'
import { subscribeAppEvent } from '../../service/events'
import { fakeBackEnd, refusal } from '../../service/fakeBackEnd'
import * as toasts from '../../ui/feedback/toast'
import * as dialogs from '../../ui/overlays/confirmDialog'
import { GroupManagementController } from './GroupManagementController'

let stored: { id: string; groupName: string; sort: number; visible: string }[]
let deleted: string[]
let answers: (() => void)[]
/** Off: each change waits until it is let through. */
let answersAtOnce: boolean
const backEnd = fakeBackEnd({
  'GET /group/list': () => stored.toSorted((a, b) => a.sort - b.sort),
  'PUT /group/update': async ({ body }) => {
    if (!answersAtOnce) await new Promise<void>((answer) => answers.push(answer))
    for (const { groupName, sort } of body as typeof stored)
      for (const group of stored) if (group.groupName === groupName) group.sort = sort
  },
  'DELETE /group/batch': ({ query }) => {
    deleted = query.getAll('id')
    stored = stored.filter(({ id }) => !deleted.includes(id))
  },
})

beforeEach(() => {
  stored = ['a', 'b', 'c'].map((groupName, sort) => ({ id: `900719925474100${sort}`, groupName, sort, visible: 'NO' }))
  deleted = []
  answers = []
  answersAtOnce = true
  vi.spyOn(toasts, 'showToast').mockImplementation(() => {})
})
afterEach(() => vi.restoreAllMocks())

async function open() {
  const management = register(new GroupManagementController({ source_key: 'WORLD_BOOK' }))
  await vi.waitFor(() => expect(management.groups).toHaveLength(3))
  return management
}
const names = ({ groups }: GroupManagementController) => groups.map(({ groupName }) => groupName).join('')

test('a folder that is dragged to the end sends all places, with every digit of the ids', async () => {
  const management = await open()
  management.move(0, 2)
  expect(names(management)).toBe('bca')
  await vi.waitFor(() => expect(backEnd.sent).toHaveLength(1))
  const sent = (groupName: string, id: bigint, sort: number) => ({ groupName, id, sort, visible: 'NO' })
  expect(backEnd.sent[0]).toEqual([sent('b', 9007199254741001n, 0), sent('c', 9007199254741002n, 1), sent('a', 9007199254741000n, 2)])
})

test('of several moves in a row the last one stays', async () => {
  answersAtOnce = false
  const management = await open()
  management.move(0, 2)
  await vi.waitFor(() => expect(answers).toHaveLength(1))
  management.move(0, 1)
  management.move(0, 2)
  answers[0]?.()
  await vi.waitFor(() => expect(answers).toHaveLength(2))
  expect(names(management)).toBe('bac')
  answers[1]?.()
  await vi.waitFor(() =>
    expect(
      stored
        .toSorted((a, b) => a.sort - b.sort)
        .map(({ groupName }) => groupName)
        .join(''),
    ).toBe('bac'),
  )
  expect(backEnd.sent).toHaveLength(2)
})

test('a move that is refused because of a folder that another device has deleted works the next time', async () => {
  const management = await open()
  stored = stored.filter(({ groupName }) => groupName !== 'b')
  const update = backEnd.answers['PUT /group/update'] as (request: { body: typeof stored }) => unknown
  backEnd.answers['PUT /group/update'] = (request: { body: typeof stored }) =>
    request.body.some(({ groupName }) => groupName === 'b') ? refusal(1004, 'Gone') : update(request)
  management.move(0, 2)
  await vi.waitFor(() => expect(names(management)).toBe('ca'))
  management.move(0, 1)
  await vi.waitFor(() => expect(backEnd.sent).toHaveLength(2))
  expect([names(management), stored.toSorted((a, b) => a.sort - b.sort).map(({ groupName }) => groupName)]).toEqual(['ac', ['a', 'c']])
})

test('the chosen folders go at once, and whoever shows their creations is told', async () => {
  const told = vi.fn()
  subscribeAppEvent('deleteGroups', told)
  vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue('confirm')
  const management = await open()
  management.toggleEditMode()
  management.toggleSelectAll()
  management.toggleSelection(management.groups[1] as CreationGroup)
  expect(management.isAllSelected).toBe(false)
  await management.deleteSelected()
  expect(deleted).toEqual(['9007199254741000', '9007199254741002'])
  expect(told).toHaveBeenCalledWith({ groupIds: deleted })
  expect([names(management), management.isEditing, management.selectedIds.size]).toEqual(['b', true, 0])
})
