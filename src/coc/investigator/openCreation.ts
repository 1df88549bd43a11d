import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { playerCardDraftKey } from '../../service/storedValues'
import { untilSettled } from '../../session/creations'
import { begunWorks, forgetEntered, takeFormerDraft } from '../../session/FormChanges'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import type { CocCreationArgs } from '../openers'
import { newInvestigator } from '../sendNewCard'

let isOpening = false
/** Lets the user create an investigator, or continue the unfinished one. Returns true if the card was sent. */
export async function openCocPlayerCardCreation(args: Omit<CocCreationArgs, 'card'> = {}) {
  if (isOpening) return
  isOpening = true
  try {
    return await offerDraftFirst(args)
  } finally {
    isOpening = false
  }
}
async function offerDraftFirst(args: CocCreationArgs) {
  await untilSettled()
  takeFormerDraft(playerCardDraftKey, (card) => {
    const entered = Object.entries(card).filter(([, value]) => value !== null)
    return [newInvestigator, Object.fromEntries(entered)]
  })
  if (begunWorks(newInvestigator.new).length) {
    const answer = await showConfirmDialog({
      content: translate('player_card_coc_creation_editing_draft_notice_title'),
      confirmLabel: translate('player_card_coc_creation_editing_draft_notice_continue'),
      cancelLabel: translate('player_card_coc_creation_editing_draft_notice_new_creation'),
    })
    if (!answer) return
    if (answer === 'cancel') forgetEntered(newInvestigator)
  }
  return nav.openRoute('/player-card-coc-creation', args)
}
