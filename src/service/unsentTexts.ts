import { alone, readStoredValue, storedKeys, writeStoredValue } from '../phone/keyValueStore'
import { readUnsentTexts, saveUnsentTexts } from './storedValues'

/** Something that the user has said and the back end has not confirmed. */
export interface SaidLine {
  /** Of a line that was to be taken back and said again: the back end may still have it. */
  id?: string
  content: string
  /** By which the back end's copy is known. */
  identical: string
  chatTime: string
  /** When the newest message of that moment was kept: the back end's copy can only be later. */
  saidAfter?: string
  /** The connection that took it, if one did. */
  via?: number
}
export interface Texts {
  typed: string
  said: readonly SaidLine[]
}

const keyOf = (userId: string, place = '') => `${alone}${userId} ${place}`
const noTexts: Texts = { typed: '', said: [] }

export function textsAt(userId: string, place: string): Texts {
  takeFormerTexts()
  return (readStoredValue(keyOf(userId, place)) as Texts | undefined) ?? noTexts
}
export function writeTexts(userId: string, place: string, texts: Texts) {
  const isEmpty = !texts.typed && !texts.said.length
  // What could not be read yet is not to be deleted unseen.
  if (!isEmpty || textsAt(userId, place) !== noTexts) writeStoredValue(keyOf(userId, place), isEmpty ? undefined : texts)
}
/** The places whose names begin so, and where something waits. */
export const placesOf = (userId: string, beginning: string) =>
  storedKeys(keyOf(userId, beginning)).map((key) => key.slice(keyOf(userId).length))
/** At this place and those inside it, whose names begin with its own and a slash. */
export function forgetTextsIn(userId: string, place: string) {
  for (const key of storedKeys(keyOf(userId, place)))
    if (key === keyOf(userId, place) || key.startsWith(keyOf(userId, `${place}/`))) writeStoredValue(key, undefined)
}
/** Of one user, or of all when it is not known who that is. */
export function forgetTexts(userId: string | undefined) {
  takeFormerTexts()
  for (const key of storedKeys(userId ? keyOf(userId) : alone)) writeStoredValue(key, undefined)
}

/** Earlier versions kept the texts of all places in one value. */
function takeFormerTexts() {
  const former = readUnsentTexts()
  if (!former) return
  saveUnsentTexts(undefined)
  for (const [userId, places] of Object.entries(former))
    for (const [place, texts] of Object.entries(places as Record<string, Texts>)) writeStoredValue(keyOf(userId, place), texts)
}
