// The form of requests, and the request that is sent early, before the app's own code has loaded.

type QueryValue = string | number | boolean | null | undefined
export type Query = Record<string, QueryValue | readonly QueryValue[]>

/** A list becomes one entry for each element; missing values are left out. */
export function queryText(query: Query = {}): string {
  const entries = Object.entries(query).flatMap(([key, value]) => (Array.isArray(value) ? value : [value]).map((part) => [key, part]))
  const text = new URLSearchParams(
    entries.filter(([, value]) => value != null).map(([key, value]) => [String(key), String(value)]),
  ).toString()
  return text && `?${text}`
}

export function headersFor(language: string, token: string | undefined): Record<string, string> {
  const headers: Record<string, string> = { Accept: 'application/json', LANGUAGE: language }
  if (token) headers.TOKEN = token
  return headers
}

export type Reply = Pick<Response, 'ok' | 'status' | 'statusText' | 'headers' | 'text'>
let ahead: { request: string; reply: Promise<Reply> } | undefined
const textOf = (address: string, headers: Record<string, string>) => JSON.stringify([address, headers])

export function askAhead(address: string, headers: Record<string, string>): Promise<Reply> {
  const reply = readWhole(address, headers)
  ahead = { request: textOf(address, headers), reply }
  // Whoever takes the reply handles its failure. Until then, this keeps the browser from reporting an unhandled one.
  reply.catch(() => {})
  return reply
}
/** Reads the body at once, so that the reply is complete when the first screen asks for it. */
async function readWhole(address: string, headers: Record<string, string>): Promise<Reply> {
  const reply = await fetch(address, { method: 'GET', headers, signal: AbortSignal.timeout(30_000), cache: 'no-store' })
  const { ok, status, statusText } = reply
  const body = await reply.text()
  return { ok, status, statusText, headers: reply.headers, text: async () => body }
}
/** Returns the reply to the early request when address, language and session are the same. Only once: a second request wants fresh data. */
export function takeAhead(address: string, headers: Record<string, string>): Promise<Reply> | undefined {
  if (ahead?.request !== textOf(address, headers)) return
  const { reply } = ahead
  ahead = undefined
  return reply
}
