import { beforeEach, expect, test, vi } from 'vitest'
import { fullStorage, initStorage, readStoredValue, writeStoredValue } from './keyValueStore'

const phone = vi.hoisted(() => ({ items: {} as Record<string, string>, room: 1000, unreadable: 0, written: [] as string[] }))
vi.mock('./storage', () => ({
  readStorage: async () => {
    if (phone.unreadable-- > 0) throw new Error('Locked')
    return { ...phone.items }
  },
  writeStorage: async (item: string, value?: string) => {
    const { [item]: _former, ...others } = phone.items
    const items = value === undefined ? others : { ...others, [item]: value }
    if (Object.values(items).join('').length > phone.room) throw new Error('Full')
    phone.written.push(item)
    phone.items = items
  },
}))
const settled = () => new Promise((done) => setTimeout(done))

beforeEach(() => {
  Object.assign(phone, { items: { store: '{"labels":[1,2,3],"name":"Mira"}', 'text u1 letter': '"Dear Odile"' }, room: 1000 })
  Object.assign(phone, { unreadable: 0, written: [] })
})

test('a long text is written alone, as often as it changes', async () => {
  await initStorage()
  writeStoredValue('text u1 letter', 'Dear Odile,')
  await settled()
  writeStoredValue('name', 'Noor')
  await settled()
  expect(phone.written).toEqual(['text u1 letter', 'store'])
  await initStorage()
  expect([readStoredValue('text u1 letter'), readStoredValue('name')]).toEqual(['Dear Odile,', 'Noor'])
})

test('stored values that could not be read at the start are not overwritten later', async () => {
  phone.unreadable = 4
  await initStorage()
  expect(readStoredValue('name')).toBeUndefined()
  writeStoredValue('name', 'Noor')
  await settled()
  expect(phone.written).toEqual([])
  writeStoredValue('token', true)
  await settled()
  await initStorage()
  expect(['name', 'token', 'labels', 'text u1 letter'].map(readStoredValue)).toEqual(['Noor', true, [1, 2, 3], 'Dear Odile'])
})

test('when the storage is full, data that can be downloaded again is deleted; if that is not enough, the user is told once', async () => {
  fullStorage.free = () => writeStoredValue('labels', undefined)
  fullStorage.tell = vi.fn()
  await initStorage()
  phone.room = 40
  writeStoredValue('text u1 letter', 'Dear Odile, you')
  await settled()
  expect([phone.items.store, phone.items['text u1 letter']]).toEqual(['{"name":"Mira"}', '"Dear Odile, you"'])
  expect(fullStorage.tell).not.toHaveBeenCalled()
  for (const text of ['x'.repeat(60), 'x'.repeat(61)]) {
    writeStoredValue('text u1 letter', text)
    await settled()
  }
  expect(fullStorage.tell).toHaveBeenCalledOnce()
  phone.room = 1000
  writeStoredValue('name', 'Noor')
  await settled()
  expect(phone.items['text u1 letter']).toBe(`"${'x'.repeat(61)}"`)
})
