import { expect, test } from 'vitest'
import type { CocAttribute } from '../../records/enums'
import { AttributeValue, CocSkill, PlayerCard } from '../../records/playerCard'
import { balancedPoints, cocAttributes, fatesOf, rollCocAttribute, selectedSkillsOf, skillBudgets, wealthOf } from './rules'

const attributes = (values: Partial<Record<CocAttribute, number>>) =>
  cocAttributes.map((attribute) => AttributeValue.of({ attribute, value: values[attribute] ?? 50 }))
const fates = (values: Partial<Record<CocAttribute, number>>) =>
  Object.fromEntries(fatesOf(attributes(values)).map(({ fate, value }) => [fate, value]))

test('a characteristic is rolled in steps of five, and size, intelligence and education are never low', () => {
  for (const attribute of cocAttributes) {
    const rolls = Array.from({ length: 3000 }, () => rollCocAttribute(attribute))
    const least = ['size', 'intelligence', 'education'].includes(attribute) ? 40 : 15
    expect([Math.min(...rolls), Math.max(...rolls)]).toEqual([least, 90])
    expect(rolls.every((value) => value % 5 === 0)).toBe(true)
  }
})

test.each([
  [64, '-2', '-2'],
  [65, '-1', '-1'],
  [85, '0', '0'],
  [125, '+1d4', '1'],
  [165, '+1d6', '2'],
  [205, '+2d6', '3'],
  [445, '+5d6', '6'],
])('strength and size of %i together give the damage bonus %s', (sum, DB, Build) => {
  expect(fates({ strength: sum - 40, size: 40 })).toMatchObject({ DB, Build })
})

test('points and movement follow from the characteristics', () => {
  expect(fates({ constitution: 15, size: 40, power: 15 })).toMatchObject({ HP: '5', MP: '3', SAN: '15' })
  const movement = (dexterity: number, strength: number) => fates({ dexterity, strength, size: 50 }).MOV
  expect([movement(45, 45), movement(55, 55), movement(50, 45), movement(55, 50), movement(45, 55)]).toEqual(['7', '9', '8', '8', '8'])
  expect(skillBudgets(attributes({ education: 60, strength: 40, dexterity: 55, appearance: 70, intelligence: 65 }))).toEqual({
    occupation: 190,
    interest: 130,
  })
})

test('points are spread evenly, and what a skill cannot hold is taken back', () => {
  expect(balancedPoints({ occupation: 10, interest: 2 }, 3).map(Object.values)).toEqual([
    [4, 1],
    [3, 1],
    [3, 0],
  ])
  expect(balancedPoints({ occupation: 160, interest: 140 }, 2).map(Object.values)).toEqual([
    [55, 44],
    [55, 44],
  ])
  // If both budgets have to be cut, neither becomes negative.
  expect(balancedPoints({ occupation: 200, interest: 100 }, 1).map(Object.values)).toEqual([[99, 0]])
  expect(balancedPoints({ occupation: 50, interest: 300 }, 1).map(Object.values)).toEqual([[0, 99]])
})

test('a skill of the user’s own counts once it has a name, and comes last', () => {
  const skills = [CocSkill.of({ name: 'Listen', isSelected: true }), CocSkill.of({ name: 'Climb' })]
  const names = (own: string) =>
    selectedSkillsOf(PlayerCard.of({ skills, customSkill: CocSkill.of({ name: own }) })).map(({ name }) => name)
  expect(names('  ')).toEqual(['Listen'])
  expect(names('Whittling')).toEqual(['Listen', 'Whittling'])
})

test('wealth has its steps', () => {
  expect([0, 1, 9, 10, 49, 50, 89, 90].map(wealthOf)).toEqual([
    'onePoor',
    'poor',
    'poor',
    'average',
    'average',
    'wealthy',
    'wealthy',
    'billionaire',
  ])
})
