import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { CharacterRecord } from '../records/character'
import * as toasts from '../ui/feedback/toast'
import { changeCharacterVisibility, removeCharacter } from './ownCharacter'

let sent: unknown[]
let reply: object
beforeEach(() => {
  sent = []
  reply = { code: 8200, data: {} }
  vi.spyOn(toasts, 'showToast').mockImplementation(() => {})
  vi.stubGlobal('fetch', async (address: string, { method, body }: RequestInit) => {
    sent.push([method, address.replace(/.*\/v1/, ''), ...(body ? [JSON.parse(String(body))] : [])])
    return new Response(JSON.stringify(reply), { headers: { 'Content-Type': 'application/json' } })
  })
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})
const character = CharacterRecord.of({ id: 'c1' })

test.each([
  ['taken', { code: 8200 }, true, 'success'],
  ['refused for what the character is', { code: 3020, msg: 'no' }, false, 'limited_set_character_to_public_notice'],
  ['refused', { code: 1001, msg: 'Not yours' }, false, 'Not yours'],
])('making a character public, when that is %s', async (_case, answer, isDone, told) => {
  reply = answer
  expect(await changeCharacterVisibility(character, 'PUBLIC')).toBe(isDone)
  expect(sent).toEqual([['PUT', '/ai/role/update', { id: 'c1', visible: 'YES' }]])
  expect(toasts.showToast).toHaveBeenCalledExactlyOnceWith(told)
})
test('without an id nothing is changed or deleted', async () => {
  const nameless = new CharacterRecord()
  expect([await changeCharacterVisibility(nameless, 'PRIVATE'), await removeCharacter(nameless), sent]).toEqual([false, false, []])
})
