import { expect, test } from 'vitest'
import { CellKeys, keyOfObject } from './cellKeys'
import { CellLayout, type Grid } from './cellLayout'

const layoutOf = (heights: readonly number[], grid?: Partial<Grid>) => {
  const layout = new CellLayout()
  layout.setCells(
    heights.map((_, index) => index),
    { columns: 1, rowGap: 0, columnGap: 0, aligned: false, ...grid },
  )
  for (const [index, height] of heights.entries()) layout.measure(index, height)
  layout.place()
  return layout
}

test.each([
  ['a list', {}, [0, 30, 30, 80], 100],
  ['a grid', { columns: 2, aligned: true, rowGap: 10 }, [0, 0, 40, 40], 90],
  ['columns of their own length', { columns: 2, rowGap: 10 }, [0, 0, 0, 40], 60],
])('%s places its cells; an empty one takes no room', (_, grid, tops, height) => {
  const layout = layoutOf([30, 0, 50, 20], grid)
  expect(layout.tops).toEqual(tops)
  expect(layout.height).toBe(height)
})

test('a cell keeps its height when its index changes, and unmeasured ones count as the average', () => {
  const layout = layoutOf([10, 20, 30, 40])
  layout.setCells(['new', 0, 1, 2, 3])
  expect(layout.tops.slice(0, 5)).toEqual([0, 25, 35, 55, 85])
})

test('finds the cells that touch a band', () => {
  const layout = layoutOf([100, 100, 100, 100])
  expect(layout.cellsBetween(100, 200)).toEqual([1, 2])
  expect(layout.cellsBetween(99, 201)).toEqual([0, 3])
  expect(layout.cellsBetween(900, 1000)).toEqual([4, 4])
})

test('cells that follow a change are placed anew, and those before it stay', () => {
  const layout = layoutOf([10, 20, 30, 40], { rowGap: 5 })
  layout.measure(2, 50)
  layout.place()
  expect([layout.tops, layout.height]).toEqual([[0, 15, 40, 95], 135])
  layout.setCells([0, 1, 3], undefined, 2)
  expect([layout.tops.slice(0, 3), layout.height]).toEqual([[0, 15, 40], 80])
})

test('an item sent twice gets two keys, also when it comes later', () => {
  const item = {}
  const known = new CellKeys<unknown>()
  known.update([item, item, 'a'], keyOfObject)
  const [first, second] = known.keys
  known.update([item, item, {}, 'a', 'a', item], keyOfObject)
  expect(new Set(known.keys).size).toBe(6)
  expect(known.keys.slice(0, 2)).toEqual([first, second])
})
