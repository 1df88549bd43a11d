import { isMap, type JsonMap, parseJson, writeJson } from '../../kit/json'
import { textsAt, writeTexts } from '../unsentTexts'

/** A request whose result is not known yet, as data: it outlives the app. */
export interface SentRequest {
  id: string
  kind: string
  /** The id of what is written, when it may be sent again with other texts. */
  draft?: string
  /** What it said, as JSON, and after that whatever was sent to change its result. */
  said: readonly string[]
  /** Ids of what was there before. */
  known: readonly string[]
  /** Until then its result may still come, by the phone's clock. */
  until: number
  /** The user's photo paper before the request, which goes down when the back end begins to draw. */
  paper?: number
  /** That of a picture which is being drawn. */
  answer?: JsonMap
}

const place = 'sent requests'
/** Beyond that, nobody has come back to the oldest ones for long. */
const most = 50

const isSent = (value: unknown) => isMap(value) && Array.isArray(value.said) && Array.isArray(value.known)
/** Oldest first. */
export function sentRequests(userId: string): readonly SentRequest[] {
  const { typed } = textsAt(userId, place)
  const kept = typed ? parseJson(typed) : []
  return Array.isArray(kept) ? kept.filter(isSent) : []
}
const write = (userId: string, sent: readonly SentRequest[]) =>
  writeTexts(userId, place, { typed: sent.length ? writeJson(sent) : '', said: [] })

export const keepSent = (userId: string, sent: SentRequest) => write(userId, [...sentRequests(userId), sent].slice(-most))
/** Whoever has logged out by choice meanwhile has left nothing behind, and nothing comes back. */
export const changeSent = (userId: string, sent: SentRequest) =>
  write(
    userId,
    sentRequests(userId).map((other) => (other.id === sent.id ? sent : other)),
  )
export const forgetSent = (userId: string, { id }: SentRequest) =>
  write(
    userId,
    sentRequests(userId).filter((other) => other.id !== id),
  )
