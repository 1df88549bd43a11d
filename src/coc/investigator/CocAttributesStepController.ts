import { action, observableRef } from 'mobx'
import { hapticTap } from '../../phone/haptics'
import type { CocAttribute } from '../../records/enums'
import type { AttributeValue } from '../../records/playerCard'
import { CocCreationStepController } from './CocCreationStepController'
import { returnPoints } from './card'
import { cocAttributes, fatesOf, mostFullRolls, mostRerolls, rollCocAttribute } from './rules'

export const rollTime = 350

/** Dice that are rolling. They count when they stop, so leaving the page before neither changes a value nor uses up a roll. */
interface Roll {
  isFull: boolean
  results: ReadonlyMap<CocAttribute, number>
}

export class CocAttributesStepController extends CocCreationStepController {
  @observableRef accessor rolls: readonly Roll[] = []

  get isReady() {
    return this.card.attributes.every(({ value }) => value > 0)
  }
  get fullRollsLeft() {
    return Math.max(0, mostFullRolls - this.card.diceCount - (this.isRollingAll ? 1 : 0))
  }
  get isRollingAll() {
    return this.rolls.some(({ isFull }) => isFull)
  }
  get canRollAll() {
    return this.fullRollsLeft > 0 && !this.rolls.length
  }
  rerollsLeft({ attribute, rerollCount }: AttributeValue) {
    if (this.card.diceCount < 1) return 0
    return mostRerolls - rerollCount - (this.landingValue(attribute) !== undefined && !this.isRollingAll ? 1 : 0)
  }
  /** The result of the dice that are rolling. */
  landingValue(attribute: CocAttribute) {
    return this.rolls.find(({ results }) => results.has(attribute))?.results.get(attribute)
  }

  rollAllAttributes = () => {
    if (this.canRollAll) this.roll(cocAttributes, true)
  }
  reroll = (entry: AttributeValue) => {
    if (this.rerollsLeft(entry) > 0 && this.landingValue(entry.attribute) === undefined) this.roll([entry.attribute], false)
  }
  private roll(attributes: readonly CocAttribute[], isFull: boolean) {
    const roll = { isFull, results: new Map(attributes.map((attribute) => [attribute, rollCocAttribute(attribute)])) }
    this.rolls = [...this.rolls, roll]
    void hapticTap('light')
    this.after(rollTime, () => this.land(roll))
  }
  @action private land(roll: Roll) {
    const { card } = this
    this.rolls = this.rolls.filter((other) => other !== roll)
    if (roll.isFull) card.diceCount++
    for (const entry of card.attributes) {
      const value = roll.results.get(entry.attribute)
      if (value !== undefined) Object.assign(entry, { value, rerollCount: roll.isFull ? 0 : entry.rerollCount + 1 })
    }
    card.fates = fatesOf(card.attributes)
    returnPoints(card)
  }
}
