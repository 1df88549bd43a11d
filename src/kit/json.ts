// JSON whose whole numbers above 2^53 keep every digit, as bigint.

declare global {
  interface JSON {
    rawJSON?(text: string): unknown
  }
}
type Reviver = (this: unknown, key: string, value: unknown, context?: { source?: string }) => unknown
const longNumber = /\d{16}/

const keepDigits: Reviver = (_key, value, context) =>
  typeof value === 'number' && !Number.isSafeInteger(value) && context?.source && /^-?\d+$/.test(context.source) ? BigInt(context.source) : value

/** Throws a SyntaxError when the text is no JSON. */
export function parseJson(text: string): unknown {
  return longNumber.test(text) ? JSON.parse(text, keepDigits as Parameters<JSON['parse']>[1]) : JSON.parse(text)
}

export function writeJson(value: unknown, indent?: number): string {
  return JSON.stringify(value, (_key, part) => (typeof part === 'bigint' ? (JSON.rawJSON?.(String(part)) ?? Number(part)) : part), indent)
}

export type JsonMap = Record<string, unknown>
export const isMap = (value: unknown): value is JsonMap => typeof value === 'object' && value !== null && !Array.isArray(value)
