import { untracked } from 'mobx'
import type { CellKey } from './cellLayout'

let made = 0
const numbers = new WeakMap<object, number>()

/** The same object always gives the same key. */
export function keyOfObject(item: unknown): CellKey {
  if (typeof item !== 'object' || item === null) return String(item)
  const known = numbers.get(item)
  if (known !== undefined) return known
  numbers.set(item, ++made)
  return made
}

/** A key for each item. The back end may send one record twice; the second then gets a key of its own. */
export function keysOf<T>(items: readonly T[], keyOf: (item: T, index: number) => CellKey): readonly CellKey[] {
  const taken = new Set<CellKey>()
  return untracked(() =>
    items.map((item, index) => {
      let key = keyOf(item, index)
      while (taken.has(key)) key = `${key}+`
      taken.add(key)
      return key
    }),
  )
}
