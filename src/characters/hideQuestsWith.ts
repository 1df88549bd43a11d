import { fetchWorldBookPage, updateWorldBookVisibility } from '../creations/api'
import { translate, translateWithArgs } from '../i18n/translate'
import type { CharacterRecord } from '../records/character'
import { everyPage } from '../service/api/lists'
import type { ApiError } from '../service/api/result'
import { sessionService } from '../session/SessionService'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { showToast } from '../ui/feedback/toast'
import { showConfirmDialog } from '../ui/overlays/confirmDialog'

/**
 * Call it before a character becomes private. In a quest nobody may meet a character that only its author sees, so the
 * author's public quests with it become private first. Returns false if the author does not want that, or if it failed.
 */
export async function hideQuestsWith({ id }: CharacterRecord): Promise<boolean> {
  const { error, data: worlds = [] } = await whileLoading(
    everyPage((pageNum) => fetchWorldBookPage(pageNum, { userId: sessionService.currentUser?.id, visible: 'PUBLIC' })),
  )
  if (error) return failed(error)
  const quests = worlds.filter(({ mode, aiRole }) => mode === 'DND' && aiRole?.some((character) => character.id === id))
  if (!quests.length) return true
  const names = quests.map(({ displayName }) => displayName).join(translate('comma'))
  const answer = await showConfirmDialog({
    title: translate('make_private_title'),
    content: translateWithArgs('make_private_quests_content', names),
    confirmLabel: translate('confirm_private_tip'),
  })
  if (answer !== 'confirm') return false
  for (const quest of quests) {
    const { error } = await whileLoading(updateWorldBookVisibility(quest.id, 'PRIVATE'))
    if (error) return failed(error)
  }
  return true
}
function failed({ message }: ApiError) {
  showToast(message)
  return false
}
