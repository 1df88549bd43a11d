import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { CharacterRecord } from '../records/character'
import { fakeBackEnd, refusal } from '../service/fakeBackEnd'
import * as toasts from '../ui/feedback/toast'
import { changeCharacterVisibility, removeCharacter } from './ownCharacter'

const backEnd = fakeBackEnd()
beforeEach(() => void vi.spyOn(toasts, 'showToast').mockImplementation(() => {}))
afterEach(() => vi.restoreAllMocks())
const character = CharacterRecord.of({ id: 'c1' })

test.each([
  ['taken', {}, true, 'success'],
  ['refused for what the character is', refusal(3020, 'no'), false, 'limited_set_character_to_public_notice'],
  ['refused', refusal(1001, 'Not yours'), false, 'Not yours'],
])('making a character public, when that is %s', async (_case, answer, isDone, told) => {
  backEnd.answers['PUT /ai/role/update'] = answer
  expect(await changeCharacterVisibility(character, 'PUBLIC')).toBe(isDone)
  expect([backEnd.asked, backEnd.sent]).toEqual([['PUT /ai/role/update'], [{ id: 'c1', visible: 'YES' }]])
  expect(toasts.showToast).toHaveBeenCalledExactlyOnceWith(told)
})
test('without an id nothing is changed or deleted', async () => {
  const nameless = new CharacterRecord()
  expect([await changeCharacterVisibility(nameless, 'PRIVATE'), await removeCharacter(nameless), backEnd.asked]).toEqual([false, false, []])
})
test('a character that is hidden takes the public quests in which it is along, and no other world', async () => {
  const world = (id: string, mode: string, ...cast: string[]) => ({
    id,
    name: id,
    mode,
    visible: 'YES',
    aiRole: cast.map((id) => ({ id })),
  })
  backEnd.answers = {
    'PUT /ai/role/update': { id: 'c1', visible: 'NO' },
    'GET /world/page': { list: [world('with', 'DND', 'c0', 'c1'), world('without', 'DND', 'c0'), world('investigation', 'COC', 'c1')] },
    'PUT /world/update': {},
  }
  expect(await changeCharacterVisibility(character, 'PRIVATE')).toBe(true)
  expect(backEnd.sent.slice(1)).toEqual([{ id: 'with', visible: 'NO' }])
  expect(toasts.showToast).toHaveBeenLastCalledWith('with: world_book_edit_hidden_character_notice')
})
