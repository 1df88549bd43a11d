import { afterEach, expect, test, vi } from 'vitest'
import { CharacterRecord } from '../../records/character'
import { fakeBackEnd, noConnection, refusal } from '../../service/fakeBackEnd'
import * as dialogs from '../../ui/overlays/confirmDialog'
import { creationActions } from './creationActions'
import { guardForbiddenContent } from './forbiddenContent'

const backEnd = fakeBackEnd()
afterEach(() => vi.restoreAllMocks())

const disabled = { verifyState: 'FORBIDDEN' } as const
const allowed = { verifyState: 'CHECKED' } as const
test.each([
  ['only a disabled creation is stopped', allowed, [], 'confirm', false, 0],
  ['a disabled creation is removed once the user agrees', disabled, [disabled, disabled], 'confirm', true, 1],
  ['one that the back end no longer shows, too', disabled, [refusal(3027), refusal(3027)], 'confirm', true, 1],
  ['a disabled creation stays when the notice ends otherwise', disabled, [disabled], undefined, true, 0],
  ['one that is allowed by now is opened', disabled, [allowed], 'confirm', false, 0],
  ['one that is allowed while the user reads the notice stays', disabled, [disabled, allowed], 'confirm', true, 0],
  ['without a connection nothing happens', disabled, [noConnection], 'confirm', true, 0],
] as const)('%s', async (_case, listed, answers, choice, isStopped, removals) => {
  vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue(choice)
  const states = [...answers]
  backEnd.answers['GET /ai/role'] = () => {
    const now = states.shift()
    return typeof now === 'function' ? now() : now
  }
  const remove = vi.fn()
  expect(await guardForbiddenContent(CharacterRecord.of({ id: 'hana', ...listed }), remove)).toBe(isStopped)
  expect(remove).toHaveBeenCalledTimes(removals)
})

test.each([
  [{ verifyState: 'CHECKED', groupId: 0 }, ['SHARE', 'EDIT', 'ADD_TO_GROUP', 'PERMISSION_SETTING', 'DELETE']],
  [{ verifyState: 'REFUSE', groupId: 7 }, ['SHARE', 'EDIT', 'REMOVE_FROM_GROUP', 'DELETE', 'APPEAL']],
] as const)('the author of %o may %j', (creation, actions) => expect(creationActions(creation)).toEqual(actions))
