import type { Words } from '../../../frame/language.ts'
import { told } from '../../told.ts'

export interface Place {
  name: Words
  setting: Words
}
export interface Clue {
  /** Where it does not follow from the chapter's. */
  id?: string
  /** Which of the chapter's places holds it. */
  place: number
  name: Words
  /** What somebody does who comes upon it. */
  lead: Words
  /** What there is to see then. */
  content: Words
  isCore: boolean
  /** It shows itself only to those whose dice are kind. */
  skill?: 'spotHidden' | 'listen'
}
/** One chapter of an investigation. The first one opens with the world's own first words. */
export interface Plot {
  opening?: Words
  places: readonly Place[]
  clues: readonly Clue[]
}

export const place = (name: string, setting: string): Place => ({ name: told(name), setting: told(setting) })
const clue =
  (more: Pick<Clue, 'isCore' | 'skill'>) =>
  (at: number, name: string, lead: string, content: string): Clue => ({
    place: at,
    name: told(name),
    lead: told(lead),
    content: told(content),
    ...more,
  })
export const core = clue({ isCore: true })
export const seen = clue({ isCore: true, skill: 'spotHidden' })
export const heard = clue({ isCore: true, skill: 'listen' })
export const extra = clue({ isCore: false })
