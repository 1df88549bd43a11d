// JSON whose whole numbers above 2^53 keep every digit, as bigint, and whose maps can keep the order of their keys.
// JavaScript's own reader rounds the one and puts keys such as "1" first, so both pass it as marked texts.

import { randomAlphanumeric } from './text'

export type JsonMap = Record<string, unknown>
export const isMap = (value: unknown): value is JsonMap => typeof value === 'object' && value !== null && !Array.isArray(value)

/** Not to be guessed, for texts of others must not pass as marked ones. */
const mark = randomAlphanumeric(16)
const isMarked = (text: string) => text.startsWith(mark)
const unmarked = (text: string) => text.slice(mark.length)

const hasLongNumber = /(?:^|[[:,\s])-?\d{16}/
const textOrNumber = /"[^"\\]*(?:\\.[^"\\]*)*"|-?\d[\d.eE+-]*/g
const isLongInteger = /^-?\d{16,}$/

/** The integer that the digits write, as bigint where a number would lose some. */
export function exactInteger(digits: string): number | bigint {
  const value = Number(digits)
  return Number.isSafeInteger(value) ? value : BigInt(digits)
}

/** Throws a SyntaxError when the text is no JSON. */
export function parseJson(text: string): unknown {
  // The careful way takes several times as long, and few replies need it.
  if (!hasLongNumber.test(text)) return JSON.parse(text)
  const marked = text.replace(textOrNumber, (found) => (isLongInteger.test(found) ? `"${mark}${found}"` : found))
  return JSON.parse(marked, (_key, value) => (typeof value === 'string' && isMarked(value) ? exactInteger(unmarked(value)) : value))
}

const numberKey = /"[^"\\]*(?:\\.[^"\\]*)*"(?:\s*:)?/g
const isNumberKey = /^"\d+"\s*:$/

/** As `parseJson`, with a Map for every map, its keys in the order of the text. */
export function parseOrderedJson(text: string): unknown {
  return toMaps(parseJson(text.replace(numberKey, (found) => (isNumberKey.test(found) ? `"${mark}${found.slice(1)}` : found))))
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
