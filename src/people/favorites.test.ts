import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { CharacterRecord } from '../records/character'
import { WorldBookRecord } from '../records/worldBook'
import { subscribeAppEvent } from '../service/events'
import { toggleCharacterDetailFavorite, toggleFavorite, toggleWorldBookFavorite } from './favorites'

let sent: unknown[]
let reply: object
beforeEach(() => {
  sent = []
  reply = { code: 8200, data: {} }
  vi.stubGlobal('fetch', async (address: string, { method, body }: RequestInit) => {
    sent.push([method, address.replace(/.*\/v1/, ''), ...(body ? [JSON.parse(String(body))] : [])])
    return new Response(JSON.stringify(reply), { headers: { 'Content-Type': 'application/json' } })
  })
})
afterEach(() => vi.unstubAllGlobals())

const character = (values: Partial<CharacterRecord>) => CharacterRecord.of({ id: 'c1', ...values })
test.each([
  ['a character', character({}), ['POST', '/collect', { roleId: 'c1', source: 'AI_ROLE', aiRoleType: 'NORMAL' }]],
  [
    'a sandbox character',
    character({ aiRoleType: 'SANDBOX', isCollect: 'NO' }),
    ['POST', '/collect', { roleId: 'c1', source: 'AI_ROLE', aiRoleType: 'SANDBOX' }],
  ],
  ['a world book', WorldBookRecord.of({ id: 'w1' }), ['POST', '/collect', { roleId: 'w1', source: 'WORLD_BOOK' }]],
  ['a favourite', character({ isCollect: 'YES' }), ['DELETE', '/collect/c1']],
  ['a record without an id', character({ id: '' }), undefined],
])('what is asked for %s', async (_case, record, request) => {
  await (record instanceof CharacterRecord ? toggleFavorite(record) : toggleWorldBookFavorite(record))
  expect(sent).toEqual(request ? [request] : [])
})

test.each([
  ['its record', { source: 'AI_ROLE', accessoryMap: { id: 'c1', aiName: 'New', isCollect: 'YES' } }, 'New', 'YES'],
  ['no record', { source: 'AI_ROLE' }, 'Old', 'YES'],
])('a page goes on after a reply with %s', async (_case, data, name, isCollect) => {
  reply = { code: 8200, data }
  const heard = vi.fn()
  const stop = subscribeAppEvent('characterInfoChanged', heard)
  const shown = await toggleCharacterDetailFavorite(character({ aiName: 'Old' }))
  await Promise.resolve()
  stop()
  expect([shown?.aiName, shown?.isCollect]).toEqual([name, isCollect])
  expect(heard).toHaveBeenCalledExactlyOnceWith({ character: shown })
})
test('a tap shows at once, and a refusal takes it back', async () => {
  reply = { code: 1001, msg: 'No' }
  const shown = character({ aiName: 'Old' })
  const change = toggleCharacterDetailFavorite(shown)
  expect(shown.isCollect).toBe('YES')
  expect(await change).toBeUndefined()
  expect(shown.isCollect).toBeUndefined()
})
