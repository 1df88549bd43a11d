import { fetchWorldBookPage, updateWorldBookVisibility } from '../creations/api'
import { translate } from '../i18n/translate'
import type { CharacterRecord } from '../records/character'
import { hidesCharacter } from '../records/worldBook'
import { everyPage } from '../service/api/sendOnce'
import { postChange } from '../service/heldRecords'
import { sessionService } from '../session/SessionService'
import { showToast } from '../ui/feedback/toast'

/** A character that nobody else may meet any more takes the public quests in which it is along. */
export async function hideWorldsWith(character: CharacterRecord) {
  if (character.visible !== 'PRIVATE') return
  const { data: worlds = [], error } = await everyPage((pageNum) =>
    fetchWorldBookPage(pageNum, { userId: sessionService.currentUser?.id, visible: 'PUBLIC' }),
  )
  if (error) return showToast(error.message)
  const revealing = worlds.filter((world) => world.aiRole?.some(({ id }) => id === character.id) && hidesCharacter(world, [character]))
  for (const { id, displayName } of revealing) {
    const { error, data } = await updateWorldBookVisibility(id, 'PRIVATE')
    if (data) postChange(data)
    showToast(`${displayName}: ${error ? error.message : translate('world_book_edit_hidden_character_notice')}`)
  }
}
