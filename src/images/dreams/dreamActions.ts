import { askVisibility } from '../../creations/own/ownCreations'
import { translate } from '../../i18n/translate'
import type { DreamRecord } from '../../records/imageJobs'
import { profileCellActionLabel } from '../../records/labels'
import { sendShown, tellChanged, tellGone } from '../../service/heldRecords'
import { sessionService } from '../../session/SessionService'
import { reportedChange } from '../../ui/feedback/reportedChange'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { showOptionSheet } from '../../ui/overlays/optionSheet'
import { deleteDream, sendDreamLike, updateDreamVisibility } from './api'

// What users do with published pictures, wherever these are shown.

/** The like is shown at once. It cannot be taken back. */
export async function likeDream(dream: DreamRecord) {
  if (dream.meLike || !dream.id) return
  const reply = await sendShown(dream, { meLike: true, likCount: (dream.likCount ?? 0) + 1 }, () => sendDreamLike(dream))
  if (reply?.error) showToast(reply.error.message)
}

export const isOwnDream = ({ userId }: DreamRecord) => !!userId && userId === sessionService.currentUser?.id

async function changeVisibility(dream: DreamRecord) {
  const level = await askVisibility(dream)
  if (!level) return false
  if (level === 'PUBLIC' && dream.nsfw) {
    showToast(translate('nsfw_dream_unpubliced'))
    return false
  }
  if (!(await reportedChange(updateDreamVisibility(dream.id, level)))) return false
  dream.visible = level
  return true
}
async function confirmRemoval(dream: DreamRecord) {
  const answer = await showConfirmDialog({
    title: translate('profile_dream_delete_title'),
    content: translate('profile_dream_delete_content'),
    confirmLabel: translate('profile_confirm_delete'),
  })
  return answer === 'confirm' && reportedChange(deleteDream(dream))
}

type DreamChange = 'changed' | 'removed'
async function askAndChange(dream: DreamRecord): Promise<DreamChange | undefined> {
  const action = await showOptionSheet(['PERMISSION_SETTING', 'DELETE'] as const, profileCellActionLabel)
  if (action === 'PERMISSION_SETTING' && (await changeVisibility(dream))) return 'changed'
  if (action === 'DELETE' && (await confirmRemoval(dream))) return 'removed'
}
/** The menu of the user's own dreams. Resolves with what was done, if anything. */
export async function showDreamMenu(dream: DreamRecord) {
  const change = await askAndChange(dream)
  if (change) (change === 'removed' ? tellGone : tellChanged)(dream)
  return change
}
