import { readUnsentTexts, saveUnsentTexts } from './storedValues'

/** Something that the user has said and the back end has not confirmed. */
export interface SaidLine {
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
type Places = Record<string, Texts>

const placesOf = (userId: string) => readUnsentTexts()?.[userId] as Places | undefined

export const textsAt = (userId: string, place: string): Texts => placesOf(userId)?.[place] ?? { typed: '', said: [] }

export function writeTexts(userId: string, place: string, texts: Texts) {
  const { [place]: _before, ...others } = placesOf(userId) ?? {}
  const isEmpty = !texts.typed && !texts.said.length
  saveUnsentTexts({ ...readUnsentTexts(), [userId]: isEmpty ? others : { ...others, [place]: texts } })
}
/** Of one user, or of all when it is not known who that is. */
export function forgetTexts(userId: string | undefined) {
  const { [userId ?? '']: _texts, ...others } = readUnsentTexts() ?? {}
  saveUnsentTexts(userId && Object.keys(others).length ? others : undefined)
}
