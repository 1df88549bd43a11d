import { openCharacterChat } from '../../chat/openers'
import { backToMain } from '../../home/openers'
import { translate } from '../../i18n/translate'
import type { JsonMap } from '../../kit/json'
import { keepPicture } from '../../phone/pictures'
import type { CharacterRecord } from '../../records/character'
import type { CharacterCreateRequest } from '../../records/characterRequests'
import { creationErrorText } from '../../service/api/refusals'
import { postAppEvent } from '../../service/events'
import { showToast } from '../../ui/feedback/toast'
import { updateCharacter } from '../api'
import { createCharacter } from './api'

/** The user is told either way. True when the character exists now, also where its screen has closed meanwhile. */
export async function saveNewCharacter(
  request: CharacterCreateRequest,
  screen: { closed: boolean; draftId?: string },
  complete?: (character: CharacterRecord) => void,
): Promise<boolean> {
  const { error, data: character } = await createCharacter(request, screen.draftId)
  if (error) {
    showToast(creationErrorText(error))
    return false
  }
  const { avatarFile } = request
  if (character?.avatar && avatarFile) await keepPicture(character.avatar, avatarFile)
  showToast(translate('create_success'))
  postAppEvent('addEntity')
  if (screen.closed) return true
  if (character && complete) complete(character)
  else {
    backToMain()
    if (character) void openCharacterChat(character)
  }
  return true
}

export async function saveCharacterChanges(request: JsonMap, screen: { closed: boolean }) {
  const { error } = await updateCharacter(request)
  if (error) return showToast(error.message)
  showToast(translate('save_success'))
  if (!screen.closed) backToMain()
}
