import { translate } from '../i18n/translate'
import { type JsonMap, writeJson } from '../kit/json'
import { UserCharacterCard } from '../records/characterParts'
import { apiGet, apiPost, apiPut } from '../service/api/ApiService'
import { optionalRecordOf } from '../service/api/envelope'
import { listOf } from '../service/api/lists'
import type { ApiError, ApiResult } from '../service/api/result'
import { sendAsSeen } from '../service/api/sendAsSeen'
import { sendOnce } from '../service/api/sendOnce'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { showToast } from '../ui/feedback/toast'
import { showConfirmDialog } from '../ui/overlays/confirmDialog'
import { fetchPlayerCardPage } from './api'
import { abilities, skillsOf, type UserCharacterCardDraft } from './cards/cardDraft'
import { showEditSheet } from './cards/EditSaveSheet'
import { openCocPlayerCardCreation } from './investigator/openCreation'

// Every player needs a card: an investigator for COC worlds, and one card of scores for all others.

/** A reply without an id means that there is no card. */
export const fetchUserCharacterCard = () => apiGet('/v1/role/card', optionalRecordOf(UserCharacterCard))

const bodyOf = ({ scores, chosenSkills }: Pick<UserCharacterCardDraft, 'scores' | 'chosenSkills'>) => ({
  ...Object.fromEntries(abilities.map((ability) => [ability, String(scores[ability])])),
  skills: chosenSkills.join(','),
  name: 'default',
})
/** Cards can be changed once a month. */
export const isTooEarly = (error: ApiError | undefined) => error?.code === 3019
async function reportSaved(saving: Promise<ApiResult<UserCharacterCard | undefined>>) {
  const reply = await whileLoading(saving)
  const { error } = reply
  if (isTooEarly(error)) showToast(translate('user_character_card_edit_time_limit_notice'))
  else showToast(error ? error.message : translate('save_success'))
  return reply
}
const savedCard = optionalRecordOf(UserCharacterCard)
// Only the first change of a month counts, so this one must not wait for an earlier one.
const change = (id: string, body: JsonMap) => apiPut('/v1/role/card', savedCard, { ...body, id }, { change: undefined })
const create = (body: JsonMap) =>
  sendOnce({
    kind: 'card of scores',
    says: body,
    send: () => apiPost('/v1/role/card/save', savedCard, body),
    look: () => listOf(fetchUserCharacterCard()),
    isResult: ({ id }) => !!id,
  })
const textOf = (card: UserCharacterCard | undefined) =>
  card?.id ? writeJson(bodyOf({ scores: card, chosenSkills: skillsOf(card) })) : undefined
/**
 * Every user has one card: `seen`, or none yet. `show` gets the newest if that is another one by now, from another device or
 * from an earlier request whose reply was lost. The user is told how it went.
 */
export function saveCharacterCard(
  seen: UserCharacterCard | undefined,
  draft: UserCharacterCardDraft,
  show?: (card: UserCharacterCard | undefined) => unknown,
) {
  const body = bodyOf(draft)
  const wanted = writeJson(body)
  const isAsSeen = (now: UserCharacterCard | undefined) => [textOf(seen), wanted].includes(textOf(now))
  const send = async (now: UserCharacterCard | undefined) => {
    if (textOf(now) === wanted) return { data: now }
    return now?.id ? change(now.id, body) : create(body)
  }
  return reportSaved(sendAsSeen({ what: 'card of scores', read: fetchUserCharacterCard, isAsSeen, show }, send))
}

/** Call it before playing a COC world. Returns true once the user has an investigator. */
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

/** Call it before playing any other world. Returns true once the user has a card of scores. */
export async function ensureCharacterCard(): Promise<boolean> {
  const { error, data: card } = await whileLoading(fetchUserCharacterCard())
  if (error) showToast(error.message)
  if (error || card?.id) return !error
  let isSaved = false
  const save = async (draft: UserCharacterCardDraft) => {
    isSaved = !(await saveCharacterCard(undefined, draft)).error
    return isSaved
  }
  await showEditSheet(save, { saveLabel: translate('user_character_card_save') })
  return isSaved
}
