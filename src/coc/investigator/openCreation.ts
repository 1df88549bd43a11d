import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import type { CocCreationArgs } from '../openers'
import { loadPlayerCardDraft, savePlayerCardDraft } from './card'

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
  const draft = loadPlayerCardDraft()
  if (!draft) return nav.openRoute('/player-card-coc-creation', args)
  const answer = await showConfirmDialog({
    content: translate('player_card_coc_creation_editing_draft_notice_title'),
    confirmLabel: translate('player_card_coc_creation_editing_draft_notice_continue'),
    cancelLabel: translate('player_card_coc_creation_editing_draft_notice_new_creation'),
  })
  if (!answer) return
  if (answer === 'cancel') savePlayerCardDraft(undefined)
  return nav.openRoute('/player-card-coc-creation', answer === 'confirm' ? { ...args, card: draft } : args)
}
