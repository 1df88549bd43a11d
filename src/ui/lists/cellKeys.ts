import { untracked } from 'mobx'
import type { CellKey } from './cellLayout'

/** How many entries at the beginning of two lists are the same. */
function sameStart(one: readonly unknown[], other: readonly unknown[]) {
  const end = Math.min(one.length, other.length)
  let index = 0
  while (index < end && one[index] === other[index]) index++
  return index
}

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

/** Gives each item a key. The back end may send one record twice, and the second then gets a key of its own. */
export class CellKeys<T> {
  /** The items as they were last given; the same array as long as nothing changed. */
  items: readonly T[] = []
  keys: readonly CellKey[] = []
  /** How many keys at the beginning are the same as before the last change. */
  kept = 0
  private readonly taken = new Set<CellKey>()

  /** Only goes through the items from the first change on. */
  update(items: readonly T[], keyOf: (item: T, index: number) => CellKey) {
    const kept = sameStart(items, this.items)
    if (kept === items.length && kept === this.items.length) return
    for (const key of this.keys.slice(kept)) this.taken.delete(key)
    const added = untracked(() => items.slice(kept).map((item, place) => this.take(keyOf(item, kept + place))))
    this.keys = kept ? this.keys.slice(0, kept).concat(added) : added
    this.kept = kept
    this.items = items
  }
  private take(wanted: CellKey) {
    const { taken } = this
    const before = taken.size
    let key = wanted
    // If the set did not grow, the key was already taken.
    while (taken.add(key).size === before) key = `${key}+`
    return key
  }
}
