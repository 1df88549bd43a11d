import { isMap, type JsonMap, parseJson, writeJson } from '../kit/json'
import { readStorage, writeStorage } from './storage'

// Small things that the app remembers between runs. Reads answer at once from memory; writes reach the phone's
// storage in the background, one whole store after another, so that a later state never precedes an earlier one.

let values: JsonMap = {}
let writing = false
let changed = false

export async function initStorage() {
  try {
    const stored = parseJson((await readStorage()) ?? '{}')
    values = isMap(stored) ? stored : {}
  } catch {
    values = {}
  }
}

export const readStoredValue = (key: string): unknown => values[key] ?? undefined

/** Writing no value makes the key read as missing. */
export function writeStoredValue(key: string, value: unknown) {
  if (value == null) delete values[key]
  else values[key] = value
  changed = true
  if (!writing) void persist()
}
async function persist() {
  writing = true
  while (changed) {
    changed = false
    await writeStorage(writeJson(values)).catch(() => {})
  }
  writing = false
}
