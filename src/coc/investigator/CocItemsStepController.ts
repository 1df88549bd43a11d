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

/** What the investigator carries. The back end works out what each thing does and what it costs its owner. */
export class CocItemsStepController extends CocCreationStepController {
  /** Whether the user has said anything about items, be it that there are none. */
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
  /** The cost was that of the former thing. */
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
    // What it has nothing for stays as the user wrote it.
    else this.card.items = named.map((item, place) => withSetTexts(item, data.items[place]))
  }
}
