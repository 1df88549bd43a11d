import { isNotBlank } from '../../kit/text'
import { CocAttribute, type CocDerivedStat, type WealthLevel } from '../../records/enums'
import { type AttributeValue, type CocSkill, FateValue, type PlayerCard, type SkillPointEntry } from '../../records/playerCard'

// The rules by which an investigator is made. Everything follows from nine characteristics that are rolled with dice.

export const cocAttributes = Object.keys(CocAttribute) as CocAttribute[]
export const mostFullRolls = 3
/** How often a single characteristic can be rolled again after each full roll. */
export const mostRerolls = 3
export const mostSkills = 5
export const mostSkillPoints = 99
export const mostItems = 3

const rollDie = () => 1 + Math.floor(Math.random() * 6)
const neverLow: readonly CocAttribute[] = ['size', 'intelligence', 'education']
export const rollCocAttribute = (attribute: CocAttribute) => (rollDie() + rollDie() + (neverLow.includes(attribute) ? 6 : rollDie())) * 5

type Attributes = readonly AttributeValue[]
/** 0 while it has not been rolled. */
const valueIn = (attributes: Attributes) => (wanted: CocAttribute) => attributes.find(({ attribute }) => attribute === wanted)?.value ?? 0

const bulks: readonly [least: number, damageBonus: string, build: number][] = [
  [445, '+5d6', 6],
  [365, '+4d6', 5],
  [285, '+3d6', 4],
  [205, '+2d6', 3],
  [165, '+1d6', 2],
  [125, '+1d4', 1],
  [85, '0', 0],
  [65, '-1', -1],
]
function movement(dexterity: number, strength: number, size: number) {
  if (dexterity < size && strength < size) return 7
  return dexterity > size && strength > size ? 9 : 8
}
export function fatesOf(attributes: Attributes): FateValue[] {
  const of = valueIn(attributes)
  const [strength, size, power] = [of('strength'), of('size'), of('power')]
  const [, damageBonus, build] = bulks.find(([least]) => strength + size >= least) ?? [0, '-2', -2]
  const values: Record<CocDerivedStat, number | string> = {
    HP: Math.trunc((of('constitution') + size) / 10),
    MP: Math.trunc(power / 5),
    SAN: power,
    DB: damageBonus,
    Build: build,
    MOV: movement(of('dexterity'), strength, size),
  }
  return Object.entries(values).map(([fate, value]) => FateValue.of({ fate: fate as CocDerivedStat, value: String(value) }))
}

export interface SkillBudgets {
  occupation: number
  interest: number
}
export function skillBudgets(attributes: Attributes): SkillBudgets {
  const of = valueIn(attributes)
  const occupation = of('education') * 2 + Math.max(of('strength'), of('dexterity'), of('appearance'))
  return { occupation, interest: of('intelligence') * 2 }
}

/** All skills of the investigator: those chosen for the profession, and one of their own. */
export function selectedSkillsOf({ skills, customSkill }: PlayerCard): CocSkill[] {
  const chosen = skills.filter(({ isSelected }) => isSelected)
  return customSkill && isNotBlank(customSkill.name) ? [...chosen, customSkill] : chosen
}
export const pointsOf = ({ occupationPoint, interestPoint }: SkillPointEntry) => occupationPoint + interestPoint

/** Spreads both budgets evenly over `count` rows. The first rows get what is left over. */
export function balancedPoints({ occupation, interest }: SkillBudgets, count: number) {
  const share = (budget: number, row: number) => Math.trunc(budget / count) + (row < budget % count ? 1 : 0)
  return Array.from({ length: count }, (_, row) => {
    const points = { occupationPoint: share(occupation, row), interestPoint: share(interest, row) }
    const excess = Math.max(0, points.occupationPoint + points.interestPoint - mostSkillPoints)
    const half = Math.trunc(excess / 2)
    const occupationPoint = Math.min(mostSkillPoints, Math.max(0, points.occupationPoint - half))
    const interestPoint = Math.min(mostSkillPoints - occupationPoint, Math.max(0, points.interestPoint - (excess - half)))
    return { occupationPoint, interestPoint }
  })
}

const wealthSteps: readonly [least: number, level: WealthLevel][] = [
  [90, 'billionaire'],
  [50, 'wealthy'],
  [10, 'average'],
  [1, 'poor'],
]
export const wealthOf = (creditRating: number): WealthLevel => wealthSteps.find(([least]) => creditRating >= least)?.[1] ?? 'onePoor'
