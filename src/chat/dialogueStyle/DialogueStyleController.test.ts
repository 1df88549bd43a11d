import { afterEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { DialogueStyleController } from './DialogueStyleController'

afterEach(() => vi.restoreAllMocks())
const firstRound = ({ rounds }: DialogueStyleController) => {
  const [round] = rounds
  if (!round) throw new Error('No round')
  return round
}

test('edits reach the form only when they are saved, without the blanks around them', () => {
  const close = vi.spyOn(nav, 'closeRoute').mockReturnValue()
  const examples = [{ userLine: 'Hi', characterLine: '' }]
  const style = new DialogueStyleController(examples)
  expect(style.canSave).toBe(false)
  firstRound(style).characterLine = ' Hello '
  expect([style.canSave, examples[0]?.characterLine]).toEqual([true, ''])
  style.save()
  expect(close).toHaveBeenCalledWith([{ userLine: 'Hi', characterLine: 'Hello' }])
})

test.each([
  ['examples that were there can be emptied', [{ userLine: 'Hi', characterLine: '' }], true],
  ['new examples need a text', undefined, false],
])('%s', (_case, examples, canSave) => {
  const style = new DialogueStyleController(examples)
  style.addRound()
  firstRound(style).userLine = '  '
  expect(style.canSave).toBe(canSave)
})

test('there are always between one and ten examples', () => {
  const style = new DialogueStyleController([])
  style.removeRound(firstRound(style))
  expect([style.rounds.length, style.canRemove]).toEqual([1, false])
  for (let count = 0; count < 12; count++) style.addRound()
  expect([style.rounds.length, style.canAdd]).toEqual([10, false])
})
