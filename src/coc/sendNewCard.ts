import type { JsonMap } from '../kit/json'
import { PlayerCard } from '../records/playerCard'
import { pageList } from '../service/api/lists'
import { creation } from '../session/creations'
import { fetchPlayerCardPage, savePlayerCard } from './api'

/** The nine rolled characteristics identify a new investigator, because they are hardly ever the same twice. */
export const birthmarkOf = ({ attributes }: PlayerCard) => attributes.map(({ attribute, value }) => `${attribute} ${value}`).join()

/** Only one is made at a time: see `Work`. */
export const newInvestigator = { new: 'investigator' }

const makeCard = creation<PlayerCard, JsonMap>({
  kind: 'investigator',
  look: () => pageList(fetchPlayerCardPage(1)),
  isResult: (other, said) => birthmarkOf(other) === said.birthmark,
  change: ({ id }, says, said) => (says.birthmark === said.birthmark ? savePlayerCard(PlayerCard.fromJson(says).copy({ id })) : undefined),
})
export const sendNewCard = (card: PlayerCard, draftId?: string) =>
  makeCard({ ...card.toJson(), birthmark: birthmarkOf(card) }, () => savePlayerCard(card, { asNew: true }), draftId)
