import type { PlayerCard } from '../records/playerCard'
import { pageList, sendOnce } from '../service/api/sendOnce'
import { fetchPlayerCardPage, savePlayerCard } from './api'

/** The nine rolled characteristics identify a new investigator, because they are hardly ever the same twice. */
export const birthmarkOf = ({ attributes }: PlayerCard) => attributes.map(({ attribute, value }) => `${attribute} ${value}`).join()

export function sendNewCard(card: PlayerCard, draft = birthmarkOf(card)) {
  const birthmark = birthmarkOf(card)
  return sendOnce({
    kind: 'investigator',
    says: { ...card.toJson(), birthmark },
    draft,
    send: () => savePlayerCard(card, { asNew: true }),
    look: () => pageList(fetchPlayerCardPage(1)),
    isResult: (other, said) => birthmarkOf(other) === said.birthmark,
    addsOne: true,
    change: ({ id }) => savePlayerCard(card.copy({ id })),
  })
}
