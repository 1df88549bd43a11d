import type { CharacterRecord } from '../../records/character'
import type { ProfileCellAction } from '../../records/enums'
import { profileCellActionLabel } from '../../records/labels'
import type { WorldBookRecord } from '../../records/worldBook'
import { showOptionSheet } from '../../ui/overlays/optionSheet'
import { guardForbiddenContent } from './forbiddenContent'

type Creation = Pick<CharacterRecord | WorldBookRecord, 'verifyState' | 'groupId'>

/** What an author can do with a character or world book. One that was refused can be appealed, and not made public. */
export function creationActions({ verifyState, groupId }: Creation): ProfileCellAction[] {
  const isDisputed = verifyState === 'REFUSE' || verifyState === 'APPEAL'
  const grouping = groupId === 0 ? 'ADD_TO_GROUP' : 'REMOVE_FROM_GROUP'
  return ['SHARE', 'EDIT', grouping, ...(isDisputed ? (['DELETE', 'APPEAL'] as const) : (['PERMISSION_SETTING', 'DELETE'] as const))]
}

/** The menu of an own creation. A disabled one can only be removed, and then nothing is chosen. */
export async function showCreationActions<C extends Creation>(creation: C, remove: (creation: C) => unknown) {
  if (await guardForbiddenContent(creation, remove)) return
  return showOptionSheet(creationActions(creation), profileCellActionLabel)
}
