import { isMap, type JsonMap, parseJson, writeJson } from '../kit/json'
import { tryParseInt } from '../kit/text'
import { CocAttribute, CocCreationStep, CocDerivedStat, enumByValue, type Member, PersonGender } from './enums'
import {
  anyText,
  filled,
  integer,
  jsonText,
  type Kind,
  keyed,
  listOf,
  local,
  mustBeMap,
  nested,
  oneOf,
  record,
  required,
  text,
  truth,
  whenSet,
} from './record'

export class AttributeValue extends record({
  attribute: filled(oneOf(CocAttribute), 'strength'),
  value: filled(required(integer), 0),
  rerollCount: filled(local<number>(), 0),
}) {}

export class FateValue extends record({
  fate: filled(oneOf(CocDerivedStat), 'HP'),
  value: filled(required(text), ''),
}) {}

const points = filled(integer, 0)
const someText = filled(text, '')

export class SkillPointEntry extends record({ occupationPoint: points, interestPoint: points }) {
  override read(json: unknown) {
    if (json != null) super.read(mustBeMap(json, 'skill'))
  }
}
export class CocSkill extends record({ name: someText, isSelected: filled(truth, false) }, SkillPointEntry) {}

export class PlayerCardItem extends record({ name: someText, effect: someText, cost: someText }) {}

const attributes = listOf(nested(() => AttributeValue))
const fates = listOf(nested(() => FateValue))
const skills = listOf(nested(() => CocSkill))
const items = listOf(nested(() => PlayerCardItem))

/** An investigator. Its JSON is the draft that the phone keeps; the back end takes an `InvestigatorSheet`. */
export class PlayerCard extends record({
  step: filled(oneOf(CocCreationStep), 'attributes'),
  id: local<string>(),
  avatar: text,
  name: text,
  age: integer,
  gender: oneOf(PersonGender),
  backgroundStory: text,
  /** Full rolls of all attributes made so far. */
  diceCount: filled(required(integer), 0),
  attributes: filled(attributes, []),
  fates: filled(fates, []),
  career: text,
  skills: filled(skills, []),
  customSkill: nested(() => CocSkill),
  creditRating: nested(() => SkillPointEntry),
  items: filled(items, []),
}) {}

/** The entries of a map whose keys are codes of an enumeration and whose values are texts; others are skipped. */
function codedEntries<C extends Readonly<Record<string, string>>>(map: unknown, codes: C): [Member<C>, string][] {
  const entries = isMap(map) ? Object.entries(map) : []
  return entries.flatMap(([code, value]) => {
    const member = enumByValue(codes, code)
    return member && typeof value === 'string' ? [[member, value]] : []
  })
}
const attributesByCode: Kind<AttributeValue[]> = {
  read: (map) =>
    codedEntries(map, CocAttribute).flatMap(([attribute, number]) => {
      const value = tryParseInt(number)
      return value === undefined ? [] : [AttributeValue.of({ attribute, value })]
    }),
  write: (list) => Object.fromEntries(list.map(({ attribute, value }) => [CocAttribute[attribute], String(value)])),
}
const fatesByCode: Kind<FateValue[]> = {
  read: (map) => codedEntries(map, CocDerivedStat).map(([fate, value]) => FateValue.of({ fate, value })),
  write: (list) => Object.fromEntries(list.map(({ fate, value }) => [CocDerivedStat[fate], value])),
}

/** A card as the back end keeps it, with its parts as JSON texts. */
export class InvestigatorSheet extends record(
  {
    id: whenSet(text),
    step: filled(local<CocCreationStep>(), 'review'),
    diceCount: filled(local<number>(), 3),
    attributes: filled(jsonText(attributesByCode), []),
    fates: keyed('derived', filled(jsonText(fatesByCode), [])),
    career: local<string>(),
    skills: filled(local<CocSkill[]>(), []),
    customSkill: keyed('customizeSkill', jsonText(nested(() => CocSkill))),
    creditRating: jsonText(nested(() => SkillPointEntry)),
    items: keyed('inventory', filled(jsonText(items), [])),
  },
  PlayerCard,
) {
  override read(json: unknown) {
    super.read(json)
    const profession = isMap(json) && typeof json.professionSkill === 'string' ? parseJson(json.professionSkill) : undefined
    if (!isMap(profession)) return
    if (profession.name != null) this.career = text.read(profession.name, 'name')
    this.skills = skills.read(profession.skills, 'skills') ?? []
  }
  override toJson(): JsonMap {
    const { career = '', skills } = this
    return { ...super.toJson(), professionSkill: writeJson({ name: career, skills }) }
  }

  static fromCard(card: PlayerCard): InvestigatorSheet {
    const sheet = new InvestigatorSheet()
    sheet.takeSetFieldsOf(card)
    return sheet
  }
  toCard(): PlayerCard {
    const card = new PlayerCard()
    card.takeSetFieldsOf(this)
    return Object.assign(card, { step: this.step, diceCount: this.diceCount })
  }
}

// What the AI proposes for a card

export class SkillNameList extends record({ skillNames: filled(listOf(anyText), []) }) {}
export class PlayerCardItemList extends record({ items: filled(items, []) }) {}
