import { OwnCreationMenu } from '../creations/own/ownCreations'
import { translate } from '../i18n/translate'
import type { CharacterRecord } from '../records/character'
import type { VisibilityLevel } from '../records/enums'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { reportedChange } from '../ui/feedback/reportedChange'
import { showToast } from '../ui/feedback/toast'
import { deleteCharacter, updateCharacterVisibility } from './api'
import { hideQuestsWith } from './hideQuestsWith'
import { openCharacterEdit } from './openers'

const mayNotBePublic = 3020

/** Returns whether it has worked. The user is told unless they have cancelled it. */
export async function changeCharacterVisibility(character: CharacterRecord, level: VisibilityLevel): Promise<boolean> {
  const { id } = character
  if (!id || (level === 'PRIVATE' && !(await hideQuestsWith(character)))) return false
  const { error } = await whileLoading(updateCharacterVisibility(id, level))
  if (!error) showToast(translate('success'))
  else if (error.code === mayNotBePublic) showToast(translate('limited_set_character_to_public_notice'))
  else showToast(error.message)
  return !error
}
export const removeCharacter = ({ id }: CharacterRecord) => reportedChange(deleteCharacter(id))

/** `guard` before an own character is opened, `show` for the menu behind its card. */
export const { guard: guardOwnCharacter, show: showOwnCharacterMenu } = new OwnCreationMenu<CharacterRecord>({
  edit: openCharacterEdit,
  changeVisibility: changeCharacterVisibility,
  remove: removeCharacter,
  removalTitle: 'profile_entity_delete_title',
  removalContent: 'profile_entity_delete_content',
})
