// Ids of folders are integers that need more digits than a JavaScript number has. Here they are texts, but they are sent as integers.

type Reviver = (key: string, value: unknown, context: { source?: string }) => unknown
const { rawJSON } = JSON as unknown as { rawJSON(text: string): unknown }

export const exactInteger = (digits: string) => rawJSON(digits)

export function parseExactly(text: string): unknown {
  if (!/\d{16}/.test(text)) return JSON.parse(text)
  const revive: Reviver = (_key, value, { source }) =>
    typeof value === 'number' && !Number.isSafeInteger(value) && /^-?\d+$/.test(source ?? '') ? BigInt(source as string) : value
  return JSON.parse(text, revive as (key: string, value: unknown) => unknown)
}

/** An object of fields and nothing else. */
export const isPlain = (value: unknown): value is Record<string, unknown> => (value as object | null)?.constructor === Object
