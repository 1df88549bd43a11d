import { steadyTime } from '../kit/clock'
import type { JsonMap } from '../kit/json'
import { PlayerCard } from '../records/playerCard'
import { pageList } from '../service/api/lists'
import { readUntil } from '../service/api/readUntil'
import { type ApiResult, readsBehind } from '../service/api/result'
import { creation } from '../session/creations'
import { fetchPlayerCardPage, savePlayerCard } from './api'

/** The nine rolled characteristics identify a new investigator, because they are hardly ever the same twice. */
const birthmarkOf = ({ attributes }: PlayerCard) => attributes.map(({ attribute, value }) => `${attribute} ${value}`).join()

/** Only one is made at a time: see `Work`. */
export const newInvestigator = { new: 'investigator' }

const makeCard = creation<PlayerCard, JsonMap>({
  kind: 'investigator',
  look: () => pageList(fetchPlayerCardPage(1)),
  isResult: (other, said) => birthmarkOf(other) === said.birthmark,
  change: ({ id }, says, said) => (says.birthmark === said.birthmark ? savePlayerCard(PlayerCard.fromJson(says).copy({ id })) : undefined),
})
/**
 * Yields the card with its id, without which it can be neither played nor changed. Only the list tells that, and may be a moment
 * behind, so this waits for it. If it cannot be read, nothing is yielded: the card is made all the same.
 */
export async function sendNewCard(card: PlayerCard, draftId?: string): Promise<ApiResult<PlayerCard | undefined>> {
  const birthmark = birthmarkOf(card)
  const reply = await makeCard({ ...card.toJson(), birthmark }, () => savePlayerCard(card, { asNew: true }), draftId)
  if (reply.error || reply.data) return reply
  const isOwn = (other: PlayerCard) => birthmarkOf(other) === birthmark
  const end = steadyTime() + readsBehind
  const { data } = await readUntil(
    () => fetchPlayerCardPage(1),
    ({ list }, asked) => list.some(isOwn) || asked > end,
  )
  return { data: data?.list.find(isOwn) }
}
