import { showCreationActions } from '../discovery/reports/creationActions'
import { guardForbiddenContent } from '../discovery/reports/forbiddenContent'
import { openAppeal } from '../discovery/reports/openers'
import { shareItem } from '../discovery/share/shareInfo'
import { translate } from '../i18n/translate'
import type { CharacterRecord } from '../records/character'
import type { ProfileCellAction, VisibilityLevel } from '../records/enums'
import { visibilityLevelOf } from '../records/imageJobs'
import { visibilityLevelLabel } from '../records/labels'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { showToast } from '../ui/feedback/toast'
import { showConfirmDialog } from '../ui/overlays/confirmDialog'
import { showSelectConfirmSheet } from '../ui/overlays/optionSheet'
import { deleteCharacter, updateCharacterVisibility } from './api'
import { openCharacterEdit } from './openers'

// What authors can do with their characters, wherever these are listed.

export type GroupAction = Extract<ProfileCellAction, 'ADD_TO_GROUP' | 'REMOVE_FROM_GROUP'>
/** The list that shows an author's characters. */
export interface OwnCharacterList {
  /** A character may have changed. */
  reload: () => unknown
  /** A character is gone, from its group too. */
  refresh: () => unknown
  changeGroup: (character: CharacterRecord, action: GroupAction) => unknown
}

const mayNotBePublic = 3020
const sentVisibility = { PUBLIC: 'YES', PRIVATE: 'NO', NULL: 'NULL' } as const

/** True once the back end has taken it; the user is told either way. */
export async function changeCharacterVisibility({ id }: CharacterRecord, level: VisibilityLevel): Promise<boolean> {
  if (!id) return false
  const { error } = await whileLoading(updateCharacterVisibility(id, sentVisibility[level]))
  if (!error) showToast(translate('success'))
  else if (error.code === mayNotBePublic) showToast(translate('limited_set_character_to_public_notice'))
  else showToast(error.message || translate('unknown_error'))
  return !error
}
export async function removeCharacter({ id }: CharacterRecord): Promise<boolean> {
  const { error } = await whileLoading(deleteCharacter(id))
  showToast(error ? error.message || translate('unknown_error') : translate('success'))
  return !error
}

async function askVisibility(character: CharacterRecord, list: OwnCharacterList) {
  const level = await showSelectConfirmSheet<VisibilityLevel>(['PUBLIC', 'PRIVATE'], visibilityLevelLabel, {
    selected: visibilityLevelOf(character),
    title: translate('profile_cell_permission_setting'),
  })
  if (level && (await changeCharacterVisibility(character, level))) await list.reload()
}
async function removeFrom(list: OwnCharacterList, character: CharacterRecord) {
  if (await removeCharacter(character)) await list.refresh()
}
async function confirmRemoval(character: CharacterRecord, list: OwnCharacterList) {
  const answer = await showConfirmDialog({
    title: translate('profile_entity_delete_title'),
    content: translate('profile_entity_delete_content'),
    confirmLabel: translate('profile_confirm_delete'),
    cancelLabel: translate('cancel'),
  })
  if (answer === 'confirm') await removeFrom(list, character)
}

const actions: Record<ProfileCellAction, (character: CharacterRecord, list: OwnCharacterList) => unknown> = {
  SHARE: shareItem,
  EDIT: async (character, list) => {
    await openCharacterEdit(character)
    await list.reload()
  },
  PERMISSION_SETTING: askVisibility,
  DELETE: confirmRemoval,
  APPEAL: async (character, list) => {
    await openAppeal(character)
    await list.reload()
  },
  ADD_TO_GROUP: (character, list) => list.changeGroup(character, 'ADD_TO_GROUP'),
  REMOVE_FROM_GROUP: (character, list) => list.changeGroup(character, 'REMOVE_FROM_GROUP'),
}

/** Before an own character is opened: one that was disabled can only be deleted. True when the user was told so. */
export const guardOwnCharacter = (character: CharacterRecord, list: OwnCharacterList) =>
  guardForbiddenContent(character, () => removeFrom(list, character))

/** The menu behind an own character's card. */
export async function showOwnCharacterMenu(character: CharacterRecord, list: OwnCharacterList) {
  if (!character.id) return
  const action = await showCreationActions(character, () => removeFrom(list, character))
  if (action) await actions[action](character, list)
}
