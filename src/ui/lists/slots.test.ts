import { expect, test } from 'vitest'
import { matchSlots } from './slots'

test.each([
  ['an edited entry', ['a', 'x', 'c'], [0, 1, 2]],
  ['a removed entry', ['a', 'c'], [0, 2]],
  ['an added entry', ['a', 'b', 'c', 'd'], [0, 1, 2, -1]],
  ['moved entries', ['c', 'a', 'b'], [2, 0, 1]],
  ['equal entries', ['a', 'a', 'c'], [0, 1, 2]],
])('rows keep their identity: %s', (_, items, places) => {
  const before = matchSlots([], ['a', 'b', 'c'])
  const after = matchSlots(before, items)
  expect(after.map(({ id }) => before.findIndex((slot) => slot.id === id))).toEqual(places)
})
