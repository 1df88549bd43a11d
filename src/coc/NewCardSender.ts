import type { PlayerCard } from '../records/playerCard'
import { type ApiResult, mayHaveArrived } from '../service/api/result'
import { fetchPlayerCardPage, savePlayerCard } from './api'

/** Nine rolled characteristics tell one investigator from every other. */
export const birthmarkOf = ({ attributes }: PlayerCard) => attributes.map(({ attribute, value }) => `${attribute} ${value}`).join()

/** Sends a new investigator. One whose sending was cut off is looked for first, so that it is never there twice. */
export class NewCardSender {
  /** `uncertain`: the birthmark of one that the back end may know already, though it never said so. */
  constructor(private uncertain?: string) {}

  async send(card: PlayerCard): Promise<ApiResult<undefined>> {
    if (this.uncertain) {
      const { data, error } = await fetchPlayerCardPage(1)
      if (error) return { error }
      const known = data.list.find((other) => birthmarkOf(other) === this.uncertain)
      if (known) return savePlayerCard(card.copy({ id: known.id }))
    }
    const reply = await savePlayerCard(card, { asNew: true })
    if (reply.error && mayHaveArrived(reply.error)) this.uncertain = birthmarkOf(card)
    return reply
  }
}
