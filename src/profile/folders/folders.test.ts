import { configure } from 'mobx'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { register } from '../../kit/registry'
import type { CreationGroup } from '../../records/folders'
import { subscribeAppEvent } from '../../service/events'
import * as toasts from '../../ui/feedback/toast'
import * as dialogs from '../../ui/overlays/confirmDialog'
import { GroupManagementController } from './GroupManagementController'

configure({ enforceActions: 'never' })

interface Update {
  groupName: string
  id: number
  sort: number
  visible: string
}
let stored: { id: string; groupName: string; sort: number; visible: string }[]
let updates: string[]
let deleted: string[]
let answers: (() => void)[]
/** Off: each change waits until it is let through. */
let answersAtOnce: boolean

beforeEach(() => {
  stored = ['a', 'b', 'c'].map((groupName, sort) => ({ id: `900719925474100${sort}`, groupName, sort, visible: 'NO' }))
  updates = []
  deleted = []
  answers = []
  answersAtOnce = true
  vi.spyOn(toasts, 'showToast').mockImplementation(() => {})
  vi.stubGlobal('fetch', async (address: string, { method, body }: RequestInit) => {
    if (method === 'PUT') {
      // Ids lose digits when they are read as numbers, so they are compared as text.
      updates.push(String(body))
      if (!answersAtOnce) await new Promise<void>((answer) => answers.push(answer))
      for (const { groupName, sort } of JSON.parse(String(body)) as Update[])
        for (const group of stored) if (group.groupName === groupName) group.sort = sort
    }
    if (method === 'DELETE') {
      deleted = new URL(address, 'http://host').searchParams.getAll('id')
      stored = stored.filter(({ id }) => !deleted.includes(id))
    }
    return Response.json({ code: 8200, data: method === 'GET' ? stored.toSorted((a, b) => a.sort - b.sort) : null })
  })
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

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
  await vi.waitFor(() => expect(updates).toHaveLength(1))
  const sent = (name: string, id: number, sort: number) => `{"groupName":"${name}","id":900719925474100${id},"sort":${sort},"visible":"NO"}`
  expect(updates[0]).toBe(`[${sent('b', 1, 0)},${sent('c', 2, 1)},${sent('a', 0, 2)}]`)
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
  expect(updates).toHaveLength(2)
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
