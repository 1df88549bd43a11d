import { askVisibility } from '../../creations/own/ownCreations'
import { translate } from '../../i18n/translate'
import type { DreamRecord } from '../../records/imageJobs'
import { profileCellActionLabel } from '../../records/labels'
import { sendShown, setShown, tellGone } from '../../service/heldRecords'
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
  if (!level) return
  if (level === 'PUBLIC' && dream.nsfw) return showToast(translate('nsfw_dream_unpubliced'))
  if (await reportedChange(updateDreamVisibility(dream.id, level))) setShown(dream, { visible: level })
}
async function confirmRemoval(dream: DreamRecord) {
  const answer = await showConfirmDialog({
    title: translate('profile_dream_delete_title'),
    content: translate('profile_dream_delete_content'),
    confirmLabel: translate('profile_confirm_delete'),
  })
  if (answer !== 'confirm' || !(await reportedChange(deleteDream(dream)))) return false
  tellGone(dream)
  return true
}
/** The menu of the user's own dreams. Returns whether the dream is deleted. */
export async function showDreamMenu(dream: DreamRecord): Promise<boolean> {
  const action = await showOptionSheet(['PERMISSION_SETTING', 'DELETE'] as const, profileCellActionLabel)
  if (action === 'PERMISSION_SETTING') await changeVisibility(dream)
  return action === 'DELETE' && confirmRemoval(dream)
}
