import { writeJson } from '../kit/json'
import type { PlayerCard } from '../records/playerCard'
import { addedTo, pageList, sendOnce } from '../service/api/sendOnce'
import { fetchPlayerCardPage, savePlayerCard } from './api'

/** Nine rolled characteristics tell one investigator from every other. */
export const birthmarkOf = ({ attributes }: PlayerCard) => attributes.map(({ attribute, value }) => `${attribute} ${value}`).join()

interface Origin {
  /** The screen on which the investigator was made or chosen. */
  form: object
  /** It may have been sent before the app was last started. */
  isDraft?: boolean
}
export function sendNewCard(card: PlayerCard, { form, isDraft }: Origin) {
  const birthmark = birthmarkOf(card)
  return sendOnce({
    content: `investigator ${birthmark} ${writeJson(card.toJson())}`,
    form,
    mayBeThere: isDraft,
    ...addedTo(
      () => pageList(fetchPlayerCardPage(1)),
      (other) => birthmarkOf(other) === birthmark,
    ),
    send: () => savePlayerCard(card, { asNew: true }),
    change: ({ id }) => savePlayerCard(card.copy({ id })),
  })
}
