import { steadyTime } from '../../kit/clock'
import { isMap, type JsonMap, parseJson, writeJson } from '../../kit/json'
import { textsAt, writeTexts } from '../unsentTexts'
import { longestWork } from './result'

/** A request whose result is not known yet. It is stored on the phone, so that the next run of the app can look for the result. */
export interface SentRequest {
  id: string
  kind: string
  /** The form that it was sent from, by its `draftId`. */
  draft?: string
  /** What that form held. */
  form?: string
  /** What it said, as JSON. */
  said: string
  /** The ids of things that existed before it, and so cannot be its result. */
  known: readonly string[]
  /** The id of its result, once that was found and is being changed. */
  made?: string
  /** Until this time of the phone's clock, its result may still appear. */
  until: number
  /** It is forgotten after `until`, for nobody looks for its result. */
  isBrief?: boolean
  /** The user's photo paper before the request, which goes down when the back end begins to draw. */
  paper?: number
  /** The back end's answer when it has started to draw a picture. */
  answer?: JsonMap
  /** Whether the user has seen that it is being drawn. */
  isShown?: boolean
}

/** The app sets it to load whatever knows how to look for their results. */
export const unanswered = { load: async (): Promise<unknown> => undefined }

const place = 'sent requests'
/** The oldest are dropped beyond this number. Nobody has asked for their results for a long time. */
const most = 50

const begun = Date.now()
/**
 * The `until` of those of this run of the app by `steadyTime`, for the phone may be set to another time. The connections of all
 * others broke when it began, or before.
 */
const own = new Map<string, number>()
const noteEnd = ({ id, until }: SentRequest) => own.set(id, steadyTime() + until - Date.now())
function untilOf({ id, paper, until }: SentRequest) {
  const end = own.get(id)
  if (end !== undefined) return Date.now() + end - steadyTime()
  return paper === undefined ? Math.min(until, begun + longestWork) : until
}

const isSent = (value: unknown) => isMap(value) && typeof value.said === 'string' && Array.isArray(value.known)
/** Oldest first. */
export function sentRequests(userId: string): readonly SentRequest[] {
  const { typed } = textsAt(userId, place)
  const kept = typed ? parseJson(typed) : []
  const sent: SentRequest[] = Array.isArray(kept) ? kept.filter(isSent) : []
  return sent.map((one) => ({ ...one, until: untilOf(one) })).filter(({ isBrief, until }) => !isBrief || until > Date.now())
}
const write = (userId: string, sent: readonly SentRequest[]) =>
  writeTexts(userId, place, { typed: sent.length ? writeJson(sent) : '', said: [] })

export function keepSent(userId: string, sent: SentRequest) {
  noteEnd(sent)
  write(userId, [...sentRequests(userId), sent].slice(-most))
}
/** Does nothing if the request is no longer stored: the user has logged out meanwhile, which deletes everything. */
export function changeSent(userId: string, sent: SentRequest) {
  noteEnd(sent)
  write(
    userId,
    sentRequests(userId).map((other) => (other.id === sent.id ? sent : other)),
  )
}
export const forgetSent = (userId: string, { id }: SentRequest) =>
  write(
    userId,
    sentRequests(userId).filter((other) => other.id !== id),
  )
