import { afterEach, expect, test, vi } from 'vitest'
import { CharacterRecord } from '../../records/character'
import * as dialogs from '../../ui/overlays/confirmDialog'
import { creationActions } from './creationActions'
import { guardForbiddenContent } from './forbiddenContent'

afterEach(() => vi.restoreAllMocks())

test.each([
  ['only a disabled creation is stopped', 'CHECKED', 'confirm', false, 0],
  ['a disabled creation is removed once the user agrees', 'FORBIDDEN', 'confirm', true, 1],
  ['a disabled creation stays when the notice ends otherwise', 'FORBIDDEN', undefined, true, 0],
] as const)('%s', async (_case, verifyState, answer, isStopped, removals) => {
  vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue(answer)
  const remove = vi.fn()
  expect(await guardForbiddenContent(CharacterRecord.of({ verifyState }), remove)).toBe(isStopped)
  expect(remove).toHaveBeenCalledTimes(removals)
})

test.each([
  [{ verifyState: 'CHECKED', groupId: 0 }, ['SHARE', 'EDIT', 'ADD_TO_GROUP', 'PERMISSION_SETTING', 'DELETE']],
  [{ verifyState: 'REFUSE', groupId: 7 }, ['SHARE', 'EDIT', 'REMOVE_FROM_GROUP', 'DELETE', 'APPEAL']],
] as const)('the author of %o may %j', (creation, actions) => expect(creationActions(creation)).toEqual(actions))
