import { isMap, type JsonMap, parseJson, writeJson } from '../kit/json'
import { readStorage, writeStorage } from './storage'

// What the app remembers between runs. Values are read from memory at once. They are written to the phone's storage in the
// background, one after another, so that an older value never replaces a newer one.

/**
 * Keys that begin with this are stored separately. They hold long texts that change with every letter, and the other values
 * should not be written again each time.
 */
export const alone = 'text '
/** All other values are stored together under this key. */
const shared = 'store'
const itemOf = (key: string) => (key.startsWith(alone) ? key : shared)

let values: JsonMap = {}
/** Nothing is written before the storage has been read, or values that nobody has seen would be overwritten. */
let isRead = false
const changed = new Set<string>()
let isWriting = false

/** Called when the storage is full: `free` deletes what can be downloaded again. If that does not help, `tell` informs the user, once. */
export const fullStorage = { free: () => {}, tell: () => {} }
let isToldFull = false

export async function initStorage() {
  values = {}
  changed.clear()
  isRead = false
  // Tries several times, because the storage may be readable a moment later.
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

/** Writing `undefined` deletes the key. */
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
  // What could not be written is tried again with the next change.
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
