import { beforeAll, expect, test } from 'vitest'
import { switchLanguage } from '../../i18n/translate'
import { UserCharacterCard } from '../../records/characterParts'
import { rollAbilityScore, UserCharacterCardDraft } from './cardDraft'

beforeAll(() => switchLanguage(new Intl.Locale('en')))
const card = (fields: object) => UserCharacterCard.fromJson({ id: '1', strength: 12, ...fields })

test('a stored card brings its scores and its own skills, which are offered first', () => {
  const draft = new UserCharacterCardDraft(card({ skills: 'Stealth,Dancing' }))
  expect(draft.scores.strength).toBe(12)
  expect(draft.chosenSkills).toEqual(['Stealth', 'Dancing'])
  expect(draft.skillOptions[0]).toBe('Dancing')
  expect(draft.skillOptions).toHaveLength(23)
})

test('a skill is known in the language in use, whichever it was chosen in', async () => {
  const stored = card({ skills: '隐匿,演技力,Medicine,Dancing' })
  const skills = ['Stealth', 'Performance', 'Medicine', 'Dancing']
  const { chosenSkills, skillOptions } = new UserCharacterCardDraft(stored)
  expect([chosenSkills, skillOptions.length]).toEqual([skills, 23])
  await switchLanguage(new Intl.Locale('zh'))
  expect(new UserCharacterCardDraft(stored).chosenSkills).toEqual(['隐匿', '表演', '医疗', 'Dancing'])
  await switchLanguage(new Intl.Locale('en'))
})

test.each([
  ['no card', undefined],
  ['a card without an id', card({ id: undefined, skills: 'Stealth' })],
  ['a card without skills', card({ skills: '' })],
])('%s chooses no skill', (_name, stored) => {
  const draft = new UserCharacterCardDraft(stored)
  expect(draft.chosenSkills).toEqual([])
  expect(draft.skillOptions).toHaveLength(22)
})

test('a card is complete with all scores and a skill, and takes four skills at most', () => {
  const draft = new UserCharacterCardDraft()
  draft.rollScores()
  expect(draft.isComplete).toBe(false)
  for (const skill of draft.skillOptions.slice(0, 5)) draft.toggleSkill(skill)
  expect(draft.chosenSkills).toEqual(draft.skillOptions.slice(0, 4))
  expect(draft.isComplete).toBe(true)
  draft.toggleSkill('Investigation')
  draft.toggleSkill('Escape')
  expect(draft.chosenSkills.at(-1)).toBe('Escape')
})

test('a score lies between 3 and 18', () => {
  const scores = Array.from({ length: 2000 }, rollAbilityScore)
  expect(Math.min(...scores)).toBeGreaterThanOrEqual(3)
  expect(Math.max(...scores)).toBeLessThanOrEqual(18)
})
