import { expect, test } from 'vitest'
import { keyOfObject, keysOf } from './cellKeys'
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

test('an item sent twice gets two keys', () => {
  const item = {}
  expect(new Set(keysOf([item, item, {}, 'a', 'a'], keyOfObject)).size).toBe(5)
})
