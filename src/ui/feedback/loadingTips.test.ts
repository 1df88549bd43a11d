import { expect, test } from 'vitest'
import { characterTips, dreamTips, playfulCharacterTips, playfulDreamTips } from '../../i18n/tables/tips'
import { randomLoadingTip } from './loadingTips'

test('every language has its tips, none of them twice', () => {
  const counts = [characterTips, playfulCharacterTips, dreamTips, playfulDreamTips].map((tips) =>
    [0, 1, 2].map((column) => new Set(tips.map((tip) => tip[column as 0 | 1 | 2]).filter(Boolean)).size),
  )
  expect(counts).toEqual([
    [46, 65, 46],
    [15, 15, 15],
    [21, 20, 21],
    [7, 7, 7],
  ])
})

test('never shows the same tip twice in a row', () => {
  let tip = randomLoadingTip('makeDream')
  for (let draw = 0; draw < 500; draw++) {
    const next = randomLoadingTip('makeDream', tip)
    expect(next).not.toBe(tip)
    expect(next).not.toBe('')
    tip = next
  }
})
