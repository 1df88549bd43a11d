import { alone, readStoredValue, storedKeys, writeStoredValue } from '../phone/keyValueStore'

/** A message that the user has sent and the back end has not confirmed yet. */
export interface SaidLine {
  /** The back end's id, for a message that the user takes back to send it again. The back end may still have it. */
  id?: string
  content: string
  /** The id by which the back end's copy of the message is recognised. */
  identical: string
  chatTime: string
  /** The time of the newest message when this one was sent. The back end's copy must be later than that. */
  saidAfter?: string
  /** The connection over which it was sent, if it was. */
  via?: number
}
export interface Texts {
  typed: string
  said: readonly SaidLine[]
  /** What the player of a story is leaving: the id of a chapter, or of its first message. Empty once the next one has to begin. */
  left?: string
}

const keyOf = (userId: string, place = '') => `${alone}${userId} ${place}`
const noTexts: Texts = { typed: '', said: [] }

export const textsAt = (userId: string, place: string) => (readStoredValue(keyOf(userId, place)) as Texts | undefined) ?? noTexts
export function writeTexts(userId: string, place: string, texts: Texts) {
  const isEmpty = !texts.typed && !texts.said.length && texts.left === undefined
  // Nothing is deleted unless it was read: the storage may not have been ready yet.
  if (!isEmpty || textsAt(userId, place) !== noTexts) writeStoredValue(keyOf(userId, place), isEmpty ? undefined : texts)
}
/** The places that begin with this text and have something unsent. */
export const placesOf = (userId: string, beginning: string) =>
  storedKeys(keyOf(userId, beginning)).map((key) => key.slice(keyOf(userId).length))
/** Deletes the texts of this place and of the places inside it, whose names begin with its name and a slash. */
export function forgetTextsIn(userId: string, place: string) {
  for (const key of storedKeys(keyOf(userId, place)))
    if (key === keyOf(userId, place) || key.startsWith(keyOf(userId, `${place}/`))) writeStoredValue(key, undefined)
}
/** Deletes the texts of one user, or of all users if it is not known whose they are. */
export function forgetTexts(userId: string | undefined) {
  for (const key of storedKeys(userId ? keyOf(userId) : alone)) writeStoredValue(key, undefined)
}
