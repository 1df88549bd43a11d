import { apiGet, apiPost } from '../app/api/ApiService'
import { optionalRecordOf, pageOf } from '../app/api/envelope'
import { readStoredValue, writeStoredValue } from '../app/keyValueStore'
import { playerCardDraftKey } from '../app/storedValues'
import { translate } from '../i18n/translate'
import { isMap } from '../kit/json'
import { nav } from '../kit/navigator'
import { UserCharacterCard } from '../records/characterParts'
import { InvestigatorSheet, PlayerCard } from '../records/playerCard'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { showToast } from '../ui/feedback/toast'
import { abilities, type UserCharacterCardDraft } from '../ui/overlays/cardDraft'
import { showConfirmDialog } from '../ui/overlays/confirmDialog'
import { showEditSheet } from '../ui/overlays/EditSaveSheet'
import type { CocCreationArgs } from './openers'

// Nobody plays without a card: an investigator for COC worlds, the one card of scores for all others.

export const fetchPlayerCardPage = (pageNum: number, pageSize = 10) =>
  apiGet('/v1/player/card/page', pageOf(InvestigatorSheet), { pageNum: String(pageNum), pageSize: String(pageSize) })

/** One without an id counts as none. */
export const fetchUserCharacterCard = () => apiGet('/v1/role/card', optionalRecordOf(UserCharacterCard))

/** What a save of the card of scores tells. */
export const characterCardBody = ({ scores, chosenSkills }: UserCharacterCardDraft) => ({
  ...Object.fromEntries(abilities.map((ability) => [ability, String(scores[ability])])),
  skills: chosenSkills.join(','),
  name: 'default',
})
export const createUserCharacterCard = (draft: UserCharacterCardDraft) =>
  apiPost('/v1/role/card/save', optionalRecordOf(UserCharacterCard), characterCardBody(draft))

/** The draft of an investigator that the phone keeps. */
export function loadPlayerCardDraft(): PlayerCard | undefined {
  const draft = readStoredValue(playerCardDraftKey)
  if (!isMap(draft)) return
  try {
    return PlayerCard.fromJson(draft)
  } catch {
    return undefined
  }
}

/** The one way to a new investigator: offers to go on with the draft. True when a card was made. */
export async function openCocPlayerCardCreation({ offerDraftOnExit = true, confirmBeforeSubmit }: CocCreationArgs = {}) {
  const card = loadPlayerCardDraft()
  const args = { offerDraftOnExit, confirmBeforeSubmit }
  if (!card) return nav.openRoute('/player-card-coc-creation', args)
  const answer = await showConfirmDialog({
    content: translate('player_card_coc_creation_editing_draft_notice_title'),
    confirmLabel: translate('player_card_coc_creation_editing_draft_notice_continue'),
    cancelLabel: translate('player_card_coc_creation_editing_draft_notice_new_creation'),
  })
  if (answer === 'confirm') return nav.openRoute('/player-card-coc-creation', { ...args, card })
  if (answer !== 'cancel') return
  writeStoredValue(playerCardDraftKey, undefined)
  return nav.openRoute('/player-card-coc-creation', args)
}

/** Before a COC world is played: true once the user has an investigator. */
export async function ensurePlayerCard(): Promise<boolean> {
  const { error, data } = await whileLoading(fetchPlayerCardPage(1))
  if (error) {
    showToast(error.message)
    return false
  }
  if (data.list.length) return true
  const answer = await showConfirmDialog({
    title: translate('world_book_coc_no_player_card_notice_title'),
    content: translate('world_book_coc_no_player_card_notice_content'),
    confirmLabel: translate('world_book_coc_no_player_card_notice_to_create'),
  })
  return answer === 'confirm' && (await openCocPlayerCardCreation()) === true
}

/** Before any other world is played: true once the user has a card of scores. */
export async function ensureCharacterCard(): Promise<boolean> {
  const { error, data: card } = await whileLoading(fetchUserCharacterCard())
  if (error) showToast(error.message)
  if (error || card?.id) return !error
  let isSaved = false
  const save = async (draft: UserCharacterCardDraft) => {
    const reply = await whileLoading(createUserCharacterCard(draft))
    showToast(reply.error ? reply.error.message : translate('save_success'))
    isSaved = !reply.error
    return isSaved
  }
  await showEditSheet(save, { saveLabel: translate('user_character_card_save') })
  return isSaved
}
