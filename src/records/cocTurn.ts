import { isMap, type JsonMap } from '../kit/json'
import { MentalState, PhysicalState, StatusBarKind } from './enums'
import {
  always,
  filled,
  integer,
  type Kind,
  keyed,
  lenient,
  listOf,
  local,
  nested,
  oneOf,
  record,
  required,
  strictList,
  text,
  truth,
} from './record'

// The game master's answer to one turn of COC play. The AI writes this JSON, so it may not fit: reading it can throw, and
// every caller needs a fallback.

const flag = filled(truth, false)
const wholeNumber = /^[+-]?\d+$/
/** The AI sometimes writes numbers as texts. */
const numberOr = (initial: number) => {
  const kind: Kind<number> = { ...integer, read: (value) => (wholeNumber.test(String(value).trim()) ? Number(value) : undefined) }
  return filled(kind, initial)
}

/** Its content is under the key that `type` names. */
export class TurnConsequence extends record({ type: text, payload: local<unknown>() }) {
  override read(json: unknown) {
    super.read(json)
    if (isMap(json) && this.type !== undefined) this.payload = json[this.type]
  }
  override toJson(): JsonMap {
    return this.type === undefined ? {} : { type: this.type, [this.type]: this.payload ?? null }
  }
}

export class RollCheck extends record({
  isNeedsRoll: flag,
  rollReason: text,
  rollType: text,
  targetSkillName: text,
  targetValue: integer,
}) {}

export class GameMechanics extends record({
  consequence: keyed(
    'd_consequence',
    always(() => TurnConsequence),
  ),
  rollCheck: keyed(
    'b_rollCheck',
    always(() => RollCheck),
  ),
}) {}

export class DerivedAttribute extends record({
  current: numberOr(0),
  maximum: numberOr(0),
  name: lenient(oneOf(StatusBarKind)),
}) {}

export class InventoryItem extends record({ name: required(text), quantity: numberOr(1) }) {}

export class CharacterState extends record({
  derivedAttributes: filled(strictList(nested(() => DerivedAttribute)), []),
  inventoryBar: filled(strictList(nested(() => InventoryItem)), []),
  mentalState: filled(lenient(oneOf(MentalState)), 'Normal'),
  physicalState: filled(lenient(oneOf(PhysicalState)), 'Normal'),
}) {}

export class ObjectiveEntry extends record({ coreObjectives: text, isFound: flag, isCoreClue: flag, linkIds: text, name: text }) {}

export class PointOfInterest extends record({ description: text, name: text }) {}

export class PlayerAwareness extends record({
  currentLocation: text,
  objectiveTracker: filled(listOf(nested(() => ObjectiveEntry)), []),
  pointsOfInterest: filled(listOf(nested(() => PointOfInterest)), []),
}) {}

export class OptionsModule extends record({ optionsPrompt: text, userOptions: strictList(text) }) {}

export class CocTurnReply extends record({
  gameMechanics: keyed(
    'a_gameMechanics',
    always(() => GameMechanics),
  ),
  characterState: keyed(
    'b_characterState',
    always(() => CharacterState),
  ),
  playerAwareness: keyed(
    'c_playerAwareness',
    always(() => PlayerAwareness),
  ),
  hostNarration: keyed('e_hostNarration', text),
  optionsModule: always(() => OptionsModule),
}) {}
