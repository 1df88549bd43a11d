import { runInAction } from 'mobx'
import { AttributeValue, CocSkill, PlayerCard, PlayerCardItem, SkillPointEntry } from '../../records/playerCard'
import { cocAttributes, fatesOf, pointsOf } from './rules'

/** A copy of the card for the wizard, with all parts that it fills in. The original stays as it is. */
export function workingCard(from = new PlayerCard()): PlayerCard {
  const card = new PlayerCard()
  card.takeSetFieldsOf(from)
  const rolled = new Map(from.attributes.map(({ attribute, value }) => [attribute, value]))
  const attributes = cocAttributes.map((attribute) => AttributeValue.of({ attribute, value: rolled.get(attribute) ?? 0 }))
  const { fates, customSkill, creditRating, items } = from
  return Object.assign(card, {
    attributes,
    fates: fates.length || !rolled.size ? fates.map((fate) => fate.copy()) : fatesOf(attributes),
    skills: from.skills.map((skill) => skill.copy()),
    customSkill: customSkill?.copy() ?? new CocSkill(),
    creditRating: creditRating?.copy() ?? new SkillPointEntry(),
    items: items.length ? items.map((item) => item.copy()) : [new PlayerCardItem()],
  })
}

/** The card as it is stored and sent: texts are trimmed. */
export function finishedCard(card: PlayerCard): PlayerCard {
  const { career, name, backgroundStory, customSkill, items } = card
  const own = customSkill?.name.trim()
  return card.copy({
    career: career ?? '',
    name: name?.trim() ?? '',
    backgroundStory: backgroundStory?.trim() ?? '',
    customSkill: own ? customSkill?.copy({ name: own, isSelected: true }) : undefined,
    items: items.map((item) => item.copy({ name: item.name.trim(), effect: item.effect.trim() })),
  })
}

const pointHolders = ({ skills, customSkill, creditRating }: PlayerCard) =>
  [...skills, customSkill, creditRating].filter((holder) => holder !== undefined)
export const hasSpentPoints = (card: PlayerCard) => pointHolders(card).some((holder) => pointsOf(holder) > 0)
/** New characteristics or skills change the budgets, so all points are returned. */
export const returnPoints = (card: PlayerCard) =>
  runInAction(() => {
    for (const holder of pointHolders(card)) Object.assign(holder, { occupationPoint: 0, interestPoint: 0 })
  })

export const isRolled = ({ attributes }: PlayerCard) => attributes.some(({ value }) => value > 0)
