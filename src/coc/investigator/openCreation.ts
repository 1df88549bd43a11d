import { translate } from '../../i18n/translate'
import { isMap, writeJson } from '../../kit/json'
import { nav } from '../../kit/navigator'
import { readStoredValue, writeStoredValue } from '../../phone/keyValueStore'
import { playerCardDraftKey } from '../../service/storedValues'
import { begunWorks, forgetEntered } from '../../session/FormChanges'
import { UnsentTexts } from '../../session/UnsentTexts'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import type { CocCreationArgs } from '../openers'
import { newInvestigator, untilSettled } from '../sendNewCard'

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
  takeFormerDraft()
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

/** Earlier versions kept the draft in a value of its own. */
function takeFormerDraft() {
  const former = readStoredValue(playerCardDraftKey)
  if (!isMap(former)) return
  writeStoredValue(playerCardDraftKey, undefined)
  const entered = Object.entries(former).filter(([, value]) => value !== null)
  new UnsentTexts(`new ${newInvestigator.new}`).keepTyped(writeJson(Object.fromEntries(entered)))
}
