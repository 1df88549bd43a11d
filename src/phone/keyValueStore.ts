import { isMap, type JsonMap, parseJson, writeJson } from '../kit/json'
import { readStorage, writeStorage } from './storage'

// What the app remembers between runs. Reads answer at once from memory; writes reach the phone's storage in the
// background, one after another, so that a later state never precedes an earlier one.

/** A key that begins so is stored by itself: a long text changes with every letter, and the others need not be written again. */
export const alone = 'text '
/** All others lie there together. */
const shared = 'store'
const itemOf = (key: string) => (key.startsWith(alone) ? key : shared)

let values: JsonMap = {}
/** Until then nothing is written, for it would replace what nobody has seen. */
let isRead = false
const changed = new Set<string>()
let isWriting = false

/** What happens when no room is left: `free` gives up what can be had again, and where that does not help the user is told, once. */
export const fullStorage = { free: () => {}, tell: () => {} }
let isToldFull = false

export async function initStorage() {
  values = {}
  changed.clear()
  isRead = false
  // One that cannot be read now may be readable in a moment.
  for (let tries = 0; !(await read()) && tries < 2; tries++) await new Promise((resolve) => setTimeout(resolve, 200))
}
async function read(): Promise<boolean> {
  if (isRead) return true
  const items = await readStorage((name) => name === shared || name.startsWith(alone)).catch(() => undefined)
  if (!items) return false
  const { [shared]: together, ...others } = items
  const stored = Object.fromEntries(Object.entries(others).map(([key, text]) => [key, parsed(text)]))
  const former = parsed(together ?? '')
  values = { ...(isMap(former) && former), ...stored, ...values }
  isRead = true
  return true
}
function parsed(text: string) {
  try {
    return parseJson(text)
  } catch {
    return undefined
  }
}

export const readStoredValue = (key: string): unknown => values[key] ?? undefined
export const storedKeys = (beginning: string) => Object.keys(values).filter((key) => key.startsWith(beginning) && values[key] != null)

/** Writing no value makes the key read as missing. */
export function writeStoredValue(key: string, value: unknown) {
  values[key] = value ?? undefined
  changed.add(itemOf(key))
  if (!isWriting) void persist()
}
async function persist() {
  isWriting = true
  const failed: string[] = []
  while (changed.size && (await read()))
    for (const item of [...changed]) {
      changed.delete(item)
      if (!(await write(item))) failed.push(item)
    }
  // They are tried again with the next change.
  for (const item of failed) changed.add(item)
  isWriting = false
}
function textOf(item: string) {
  const value = item === shared ? Object.fromEntries(Object.entries(values).filter(([key]) => itemOf(key) === shared)) : values[item]
  return value === undefined ? undefined : writeJson(value)
}
async function write(item: string): Promise<boolean> {
  try {
    await writeStorage(item, textOf(item))
    return true
  } catch {
    return writeWithRoom(item)
  }
}
async function writeWithRoom(item: string) {
  try {
    fullStorage.free()
    await writeStorage(shared, textOf(shared))
    await writeStorage(item, textOf(item))
    return true
  } catch {
    if (!isToldFull) fullStorage.tell()
    isToldFull = true
    return false
  }
}
