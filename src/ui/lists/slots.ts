/** Identifies an entry of a list, also while it is edited or moves. */
export interface Slot<T> {
  readonly id: number
  item: T
}
let lastId = 0

/** Entries that are still there keep their slots. An entry that replaces another one takes over its slot. */
export function matchSlots<T>(slots: readonly Slot<T>[], items: readonly T[]): Slot<T>[] {
  const free = new Set(slots)
  const take = (slot: Slot<T> | undefined) => (slot && free.delete(slot) ? slot : undefined)
  const kept = items.map((item, index) => take(slots[index]?.item === item ? slots[index] : undefined))
  const moved = items.map((item, index) => kept[index] ?? take([...free].find((slot) => slot.item === item)))
  return items.map((item, index) => ({ id: (moved[index] ?? take(slots[index]))?.id ?? ++lastId, item }))
}
