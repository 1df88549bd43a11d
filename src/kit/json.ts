// Reads and writes JSON without two losses of JavaScript's own reader: whole numbers above 2^53 keep every digit, as bigint,
// and maps can keep the order of their keys, of which it puts those like "1" first. Both are passed through it as texts that
// begin with a mark.

import { randomAlphanumeric } from './text'

export type JsonMap = Record<string, unknown>
export const isMap = (value: unknown): value is JsonMap => typeof value === 'object' && value !== null && !Array.isArray(value)

/** It is random, so that no text in the data can pass for a marked one. */
const mark = randomAlphanumeric(16)
const isMarked = (text: string) => text.startsWith(mark)
const unmarked = (text: string) => text.slice(mark.length)

/** Returns a bigint where a number would lose digits. */
export function exactInteger(digits: string): number | bigint {
  const value = Number(digits)
  return Number.isSafeInteger(value) ? value : BigInt(digits)
}

/** Throws a SyntaxError when the text is no JSON. */
export function parseJson(text: string): unknown {
  const marked = markLongIntegers(text)
  if (marked === text) return JSON.parse(text)
  const parsed = { value: JSON.parse(marked) }
  restoreLongIntegers(parsed)
  return parsed.value
}

const longInteger = /(?<before>^|[[:,\s])-?\d{16,}(?=[\s,\]}]|$)/g

function markLongIntegers(text: string): string {
  let marked = ''
  let copied = 0
  let quote = -1
  let isInText = false
  for (const found of text.matchAll(longInteger)) {
    const start = found.index + (found.groups?.before?.length ?? 0)
    const end = found.index + found[0].length
    for (let next = text.indexOf('"', quote + 1); next >= 0 && next < start; next = text.indexOf('"', quote + 1)) {
      quote = next
      if (!isEscaped(text, quote)) isInText = !isInText
    }
    if (isInText) continue
    marked += `${text.slice(copied, start)}"${mark}${text.slice(start, end)}"`
    copied = end
  }
  return copied ? marked + text.slice(copied) : text
}
function isEscaped(text: string, index: number) {
  let start = index
  while (text[start - 1] === '\\') start--
  return (index - start) % 2 === 1
}

/** Changes maps and lists in place, which takes a third of the time of a `JSON.parse` reviver. */
function restoreLongIntegers(container: object) {
  const parts = container as JsonMap
  for (const key in parts) {
    const part = parts[key]
    if (typeof part === 'string') {
      if (isMarked(part)) parts[key] = exactInteger(unmarked(part))
    } else if (typeof part === 'object' && part) restoreLongIntegers(part)
  }
}

const numberKey = /"[^"\\]*(?:\\.[^"\\]*)*"(?:\s*:)?/g
const isNumberKey = /^"\d+"\s*:$/

/** As `parseJson`, with a Map for every map, its keys in the order of the text. */
export function parseOrderedJson(text: string): unknown {
  // Parsed first, to refuse broken text: the search for keys would take very long in a text that breaks off.
  const value = parseJson(text)
  const marked = text.replace(numberKey, (found) => (isNumberKey.test(found) ? `"${mark}${found.slice(1)}` : found))
  return toMaps(marked === text ? value : parseJson(marked))
}
function toMaps(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(toMaps)
  if (!isMap(value)) return value
  return new Map(Object.entries(value).map(([key, part]) => [isMarked(key) ? unmarked(key) : key, toMaps(part)]))
}

const markedPart = new RegExp(`"${mark}(-?\\d+)"(:?)`, 'g')
function writable(_key: string, value: unknown) {
  if (typeof value === 'bigint') return mark + value
  if (value instanceof Map) return Object.fromEntries([...value].map(([key, part]) => [/^\d+$/.test(key) ? mark + key : key, part]))
  return value
}
/** Writes the keys of a Map in its order. */
export function writeJson(value: unknown, indent?: number): string {
  return JSON.stringify(value ?? null, writable, indent).replace(markedPart, (_found, digits, colon) => (colon ? `"${digits}":` : digits))
}
