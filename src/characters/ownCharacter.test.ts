import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { CharacterRecord } from '../records/character'
import { fakeBackEnd, refusal } from '../service/fakeBackEnd'
import * as toasts from '../ui/feedback/toast'
import * as dialogs from '../ui/overlays/confirmDialog'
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

test.each([
  ['confirm', true, ['PUT /world/update', 'PUT /ai/role/update']],
  ['cancel', false, []],
] as const)('hiding a character takes the public quests with it, if the author agrees: %s', async (answer, isHidden, changes) => {
  const asks = vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue(answer)
  const world = (id: string, mode: string, ...cast: string[]) => ({
    id,
    name: id,
    mode,
    visible: 'YES',
    aiRole: cast.map((id) => ({ id })),
  })
  backEnd.answers = {
    'GET /world/page': { list: [world('with', 'DND', 'c0', 'c1'), world('without', 'DND', 'c0'), world('investigation', 'COC', 'c1')] },
    'PUT /world/update': {},
    'PUT /ai/role/update': {},
  }
  expect(await changeCharacterVisibility(character, 'PRIVATE')).toBe(isHidden)
  expect(asks).toHaveBeenCalledOnce()
  expect(backEnd.asked.slice(1)).toEqual(changes)
  if (isHidden) expect(backEnd.sent[0]).toEqual({ id: 'with', visible: 'NO' })
})
