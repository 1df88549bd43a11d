/** A place in a list that keeps its identity while its entry is edited or moves. */
export interface Slot<T> {
  readonly id: number
  item: T
}
let lastId = 0

/** Entries that are still there keep their slots; one that was put in the place of another takes over that one's slot. */
export function matchSlots<T>(slots: readonly Slot<T>[], items: readonly T[]): Slot<T>[] {
  const free = new Set(slots)
  const take = (slot: Slot<T> | undefined) => (slot && free.delete(slot) ? slot : undefined)
  const kept = items.map((item, index) => take(slots[index]?.item === item ? slots[index] : undefined))
  const moved = items.map((item, index) => kept[index] ?? take([...free].find((slot) => slot.item === item)))
  return items.map((item, index) => ({ id: (moved[index] ?? take(slots[index]))?.id ?? ++lastId, item }))
}
