import type { CharacterRecord } from '../../records/character'
import type { ProfileCellAction } from '../../records/enums'
import { profileCellActionLabel } from '../../records/labels'
import type { WorldBookRecord } from '../../records/worldBook'
import { showOptionSheet } from '../../ui/overlays/optionSheet'
import { guardForbiddenContent } from './forbiddenContent'

type Creation = Pick<CharacterRecord | WorldBookRecord, 'verifyState' | 'groupId'>

/** The menu of an author's own creation. One that was refused can be appealed, but not made public. */
export function creationActions({ verifyState, groupId }: Creation): ProfileCellAction[] {
  const isDisputed = verifyState === 'REFUSE' || verifyState === 'APPEAL'
  const grouping = groupId === 0 ? 'ADD_TO_GROUP' : 'REMOVE_FROM_GROUP'
  return ['SHARE', 'EDIT', grouping, ...(isDisputed ? (['DELETE', 'APPEAL'] as const) : (['PERMISSION_SETTING', 'DELETE'] as const))]
}

/** Shows this menu and returns the chosen action. A disabled creation can only be removed, and then nothing is returned. */
export async function showCreationActions<C extends CharacterRecord | WorldBookRecord>(creation: C, remove: (creation: C) => unknown) {
  if (await guardForbiddenContent(creation, remove)) return
  return showOptionSheet(creationActions(creation), profileCellActionLabel)
}
