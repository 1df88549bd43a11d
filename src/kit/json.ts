// JSON whose whole numbers above 2^53 keep every digit, as bigint, and whose maps can keep the order of their keys.

declare global {
  interface JSON {
    rawJSON?(text: string): unknown
  }
}
export type JsonMap = Record<string, unknown>
export const isMap = (value: unknown): value is JsonMap => typeof value === 'object' && value !== null && !Array.isArray(value)

type Reviver = (this: unknown, key: string, value: unknown, context?: { source?: string }) => unknown
const longNumber = /\d{16}/

const keepDigits: Reviver = (_key, value, context) =>
  typeof value === 'number' && !Number.isSafeInteger(value) && context?.source && /^-?\d+$/.test(context.source)
    ? BigInt(context.source)
    : value

/** Throws a SyntaxError when the text is no JSON. */
export function parseJson(text: string): unknown {
  // A reviver makes reading seven times slower, so only texts that need it get one.
  return longNumber.test(text) ? JSON.parse(text, keepDigits as Parameters<JSON['parse']>[1]) : JSON.parse(text)
}

// An object puts keys such as "1" before all others, so they carry this mark while they are keys of an object.
const mark = '\uE000'
const textOrKey = /"((?:[^"\\]|\\.)*)"(\s*:)?/g
const isNumberKey = /^\d+$/

/** As `parseJson`, with a Map for every map, its keys in the order of the text. */
export function parseOrderedJson(text: string): unknown {
  const marked = text.replace(textOrKey, (found, key, colon) => (colon && isNumberKey.test(key) ? `"${mark}${key}"${colon}` : found))
  return toMaps(parseJson(marked))
}
function toMaps(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(toMaps)
  if (!isMap(value)) return value
  return new Map(Object.entries(value).map(([key, part]) => [key.startsWith(mark) ? key.slice(1) : key, toMaps(part)]))
}

function writable(_key: string, value: unknown) {
  if (typeof value === 'bigint') return JSON.rawJSON?.(String(value)) ?? Number(value)
  if (value instanceof Map) return Object.fromEntries([...value].map(([key, part]) => [isNumberKey.test(key) ? mark + key : key, part]))
  return value
}
const markedKey = new RegExp(`"${mark}(\\d+)":`, 'g')

/** Writes the keys of a Map in its order. */
export function writeJson(value: unknown, indent?: number): string {
  return JSON.stringify(value, writable, indent).replace(markedKey, '"$1":')
}
