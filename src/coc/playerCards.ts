import { apiGet, apiPost } from '../app/api/ApiService'
import { optionalRecordOf } from '../app/api/envelope'
import { translate } from '../i18n/translate'
import { UserCharacterCard } from '../records/characterParts'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { showToast } from '../ui/feedback/toast'
import { abilities, type UserCharacterCardDraft } from '../ui/overlays/cardDraft'
import { showConfirmDialog } from '../ui/overlays/confirmDialog'
import { showEditSheet } from '../ui/overlays/EditSaveSheet'
import { fetchPlayerCardPage } from './api'
import { openCocPlayerCardCreation } from './openers'

// Nobody plays without a card: an investigator for COC worlds, the one card of scores for all others.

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
