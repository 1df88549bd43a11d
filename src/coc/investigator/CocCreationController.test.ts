import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { writeJson } from '../../kit/json'
import { register } from '../../kit/registry'
import { AttributeValue, CocSkill, PlayerCard, PlayerCardItem, PlayerCardItemList } from '../../records/playerCard'
import { connectError } from '../../service/api/result'
import { forgetTexts } from '../../service/unsentTexts'
import { signInAs } from '../../session/signInAs'
import { UnsentTexts } from '../../session/UnsentTexts'
import * as api from '../api'
import type { CocCreationArgs } from '../openers'
import { rollTime } from './CocAttributesStepController'
import { CocCreationController, moveTime } from './CocCreationController'
import { cocAttributes } from './rules'

let answer: string | undefined
vi.mock('../../ui/overlays/confirmDialog', () => ({ showConfirmDialog: async () => answer }))
vi.mock('../../ui/feedback/toast', () => ({ showToast: () => {} }))
vi.mock('../../ui/forms/keyboard', () => ({ dismissKeyboard: () => {} }))
vi.mock('../../ui/pictures/photoInput', () => ({}))
vi.mock('../api')

let wizard: CocCreationController
const open = (args?: CocCreationArgs) => {
  wizard = register(new CocCreationController(args))
}
const draft = () => new UnsentTexts('new investigator')
const attributes = () => wizard.steps.attributes
const roll = async () => {
  attributes().rollAllAttributes()
  await vi.advanceTimersByTimeAsync(rollTime)
}
const values = () => wizard.card.attributes.map(({ value }) => value)
const next = async () => {
  await wizard.nextCocStep()
  await vi.advanceTimersByTimeAsync(moveTime)
}
const skill = (name: string, occupationPoint = 0) => CocSkill.of({ name, isSelected: true, occupationPoint })
const finished = () =>
  PlayerCard.of({
    step: 'review',
    name: 'Edda',
    age: 31,
    gender: 'FEMALE',
    avatar: '/edda.png',
    career: 'Nurse',
    diceCount: 1,
    attributes: cocAttributes.map((attribute) => AttributeValue.of({ attribute, value: 50 })),
    skills: [skill('First Aid', 40), skill('Listen')],
  })

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  answer = 'confirm'
  signInAs('mira')
  forgetTexts('mira')
  const list: PlayerCard[] = []
  vi.mocked(api.savePlayerCard).mockImplementation(async (card) => {
    list.unshift(card)
    return { data: undefined }
  })
  vi.mocked(api.fetchPlayerCardPage).mockImplementation(async () => ({ data: { list } }))
})
afterEach(() => {
  wizard.close()
  vi.useRealTimers()
})

test('three full rolls, and three of each characteristic after every one of them', async () => {
  open()
  const [strength] = wizard.card.attributes as [AttributeValue]
  attributes().reroll(strength)
  await vi.advanceTimersByTimeAsync(rollTime)
  expect(strength.value).toBe(0)
  for (const left of [2, 1, 0]) {
    attributes().rollAllAttributes()
    attributes().rollAllAttributes()
    await vi.advanceTimersByTimeAsync(rollTime)
    expect(attributes().fullRollsLeft).toBe(left)
    for (let again = 0; again < 5; again++) {
      attributes().reroll(strength)
      await vi.advanceTimersByTimeAsync(rollTime)
    }
    expect([strength.rerollCount, attributes().rerollsLeft(strength)]).toEqual([3, 0])
  }
  const before = values()
  await roll()
  expect(values()).toEqual(before)
})

test('what was rolled is there again after the app has ended, and dice in the air count for nothing', async () => {
  open()
  await roll()
  const rolled = values()
  await vi.advanceTimersByTimeAsync(300)
  attributes().rollAllAttributes()
  open()
  expect(values()).toEqual(rolled)
  expect(attributes().fullRollsLeft).toBe(2)
})

test.each([
  ['confirm', 'Now'],
  ['cancel', 'Before'],
  [undefined, 'Now'],
])('leaving: the answer %s keeps the draft of %s', async (given, name) => {
  draft().keepTyped(writeJson({ ...finished().toJson(), customSkill: undefined, name: 'Before' }))
  open()
  wizard.card.name = ' Now '
  await vi.advanceTimersByTimeAsync(300)
  answer = given
  await wizard.closeCocCreation()
  await vi.advanceTimersByTimeAsync(300)
  if (given) wizard.close()
  open()
  expect(wizard.card.name?.trim()).toBe(name)
})

test('points are spent within their limits, and come back with other skills or characteristics', async () => {
  open({ card: finished() })
  const points = wizard.steps.skillPoint
  const [firstAid, listen] = points.rows as [CocSkill, CocSkill]
  for (let count = 0; count < 200; count++) points.addPoint(firstAid, 'occupation')
  expect([firstAid.occupationPoint, points.spent('occupation')]).toEqual([99, 99])
  for (let count = 0; count < 200; count++) points.addPoint(listen, 'occupation')
  expect(points.spent('occupation')).toBe(points.budgets.occupation)
  for (let count = 0; count < 200; count++) points.removePoint(listen, 'occupation')
  expect([listen.occupationPoint, points.spent('occupation')]).toEqual([0, 99])
  wizard.steps.skill.setCustomSkill('Whittling')
  expect(points.spent('occupation')).toBe(0)
  points.autoBalancePoints()
  expect(points.rows.map(({ occupationPoint }) => occupationPoint)).toEqual([38, 38, 37, 37])
  attributes().reroll(wizard.card.attributes[0] as AttributeValue)
  await vi.advanceTimersByTimeAsync(rollTime)
  expect(points.spent('occupation')).toBe(0)
})

test('points survive a request for skills that fails', async () => {
  open({ card: finished() })
  vi.mocked(api.generateCocSkills).mockResolvedValue({ error: connectError })
  await wizard.steps.skill.generateSkills()
  expect(wizard.card.skills[0]?.occupationPoint).toBe(40)
})

test('items get their effects on the way to the review, unless the user goes back meanwhile', async () => {
  open({ card: finished().copy({ step: 'item', items: [PlayerCardItem.of({ name: 'Lamp ' }), new PlayerCardItem()] }) })
  const reply = { data: PlayerCardItemList.of({ items: [PlayerCardItem.of({ name: 'Lamp', effect: 'Shines', cost: 'Oil' })] }) }
  vi.mocked(api.generateCocItemEffects).mockResolvedValue(reply)
  const leaving = wizard.nextCocStep()
  wizard.previousCocStep()
  await leaving
  await vi.advanceTimersByTimeAsync(moveTime)
  expect([wizard.step, wizard.card.items.length]).toEqual(['profile', 2])
  await next()
  await next()
  await next()
  expect([wizard.step, wizard.card.items[0]?.cost]).toEqual(['review', 'Oil'])
  expect(vi.mocked(api.generateCocItemEffects).mock.calls.map(([[item]]) => item?.name)).toEqual(['Lamp', 'Lamp'])
})

test('a second tap on the last button sends no second card', async () => {
  open({ card: finished() })
  wizard.steps.item.decide()
  await Promise.all([wizard.nextCocStep(), wizard.nextCocStep()])
  expect(api.savePlayerCard).toHaveBeenCalledTimes(1)
  expect(draft().read().typed).toBe('')
})

test('a card that arrived although the connection was cut is not created again', async () => {
  open({ card: finished() })
  vi.mocked(api.savePlayerCard).mockResolvedValueOnce({ error: connectError })
  const arrived = finished()
  arrived.id = 'card-1'
  vi.mocked(api.fetchPlayerCardPage)
    .mockResolvedValueOnce({ data: { list: [] } })
    .mockResolvedValueOnce({ data: { list: [arrived] } })
  await next()
  expect([vi.mocked(api.savePlayerCard).mock.calls.length, draft().read().typed]).toEqual([1, ''])
})

test('a stored card is changed on a copy', async () => {
  const card = finished()
  card.id = 'card-1'
  open({ card })
  wizard.steps.skillPoint.autoBalancePoints()
  wizard.card.name = 'Somebody else'
  expect([card.name, card.skills[0]?.occupationPoint]).toEqual(['Edda', 40])
  await vi.advanceTimersByTimeAsync(300)
  expect(draft().read().typed).toBe('')
})

test('what was changed of a card shows at once wherever it is shown, also what was emptied', async () => {
  const card = finished().copy({ id: 'card-1', backgroundStory: 'Born at sea' })
  open({ card })
  Object.assign(wizard.card, { name: 'Greta', backgroundStory: '' })
  wizard.steps.item.decide()
  await wizard.nextCocStep()
  expect([card.name, card.backgroundStory]).toEqual(['Greta', ''])
})

test('what was changed of a finished card is there again after the app has ended', () => {
  const card = finished().copy({ id: 'c1' })
  open({ card })
  Object.assign(wizard.card, { backgroundStory: 'Born at s' })
  Object.assign(wizard.card.items[0] as object, { name: 'Lamp' })
  const before = wizard.card.toJson()
  wizard = new CocCreationController({ card })
  wizard.start()
  expect([wizard.card.toJson(), wizard.card.id, wizard.card.backgroundStory]).toEqual([before, 'c1', 'Born at s'])
  wizard.close()
})
