// Lets tests, and people who try the app, decide what the next replies look like, and shows which requests were refused.

export interface Planned {
  /** A REST path without its query, alone or after its method ("DELETE /v1/chat"), or a socket event that the app sends. */
  on: string
  token?: string
  times?: number
  /** Milliseconds before the reply. */
  delay?: number
  code?: number
  msg?: string | null
  /** An HTTP status in place of a reply. */
  status?: number
  /** This text in place of the reply's body, whatever it is. */
  raw?: string
  /** The data in place of the usual; for a chat, the text that the character answers. */
  data?: unknown
  /** The connection breaks while the reply is sent. */
  broken?: boolean
  /** No reply at all. */
  silent?: boolean
}
const planned: Planned[] = []
const refusals: { token?: string; what: string }[] = []

export const plan = (next: Planned) => void planned.push({ times: 1, ...next })

export function takePlanned(names: string[], token: string | undefined): Planned | undefined {
  const index = planned.findIndex((next) => names.includes(next.on) && (!next.token || next.token === token))
  const next = planned[index]
  if (next && --(next.times as number) <= 0) planned.splice(index, 1)
  return next
}

/** Refuses a request that does not follow the contract, and remembers it for the test that has caused it. */
export function refuse(what: string, token?: string): string {
  refusals.push({ token, what })
  console.error(`Refused: ${what}`)
  return what
}
export const refusalsOf = (token: string | undefined) =>
  refusals.filter((refusal) => !token || refusal.token === token).map((refusal) => refusal.what)
export const wait = (ms: number) => new Promise((done) => setTimeout(done, ms))
