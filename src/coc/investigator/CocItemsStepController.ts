import { action, observable } from 'mobx'
import type { Turn } from '../../kit/controller'
import { type PlayerCard, PlayerCardItem } from '../../records/playerCard'
import { showToast } from '../../ui/feedback/toast'
import { generateCocItemEffects } from '../api'
import { CocCreationStepController } from './CocCreationStepController'
import { finishedCard } from './card'
import { mostItems } from './rules'

const withSetTexts = (item: PlayerCardItem, { name, effect, cost } = new PlayerCardItem()) =>
  item.copy({ name: name || item.name, effect: effect || item.effect, cost: cost || item.cost })

/** The investigator's items. The back end decides what each item does and what it costs. */
export class CocItemsStepController extends CocCreationStepController {
  /** Whether the user has made a choice about items, which may be to have none. */
  @observable accessor hasDecided: boolean

  constructor(card: PlayerCard, isContinued = false) {
    super(card)
    this.hasDecided = isContinued
  }
  get items() {
    return this.card.items
  }
  get isReady() {
    return this.hasDecided && this.items.every(({ name, effect }) => !!name.trim() || !effect.trim())
  }
  decide = () => {
    this.hasDecided = true
  }

  @action addItem = () => {
    if (this.items.length >= mostItems) return
    this.decide()
    this.card.items = [...this.items, new PlayerCardItem()]
  }
  @action deleteItemAt = (index: number) => {
    if (this.items.length < 2) return
    this.decide()
    this.card.items = this.items.toSpliced(index, 1)
  }
  /** The cost belonged to the old item, so it is removed. */
  @action change = (item: PlayerCardItem, text: { name: string } | { effect: string }) => {
    this.decide()
    Object.assign(item, text, { cost: '' })
  }

  override async beforeLeave(turn: Turn) {
    const named = finishedCard(this.card).items.filter(({ name }) => name)
    if (named.every(({ cost }) => cost)) return
    const { data, error } = await generateCocItemEffects(named)
    if (!turn.current) return
    if (error) showToast(error.message)
    // Items for which the back end has no answer stay as the user wrote them.
    else this.card.items = named.map((item, place) => withSetTexts(item, data.items[place]))
  }
}
