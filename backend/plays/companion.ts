import { answer } from '../chat/answer.ts'
import { inLanguage, type Language } from '../frame/language.ts'
import { characterById } from '../world/characters/index.ts'

interface Company {
  language: Language
  /** Characters whom one meets. */
  cast: readonly string[]
}
/** By turns, somebody of the story answers what was said; without a text they bring something up. */
export function companion({ language, cast }: Company, turn: number, text: string): { name: string; dialog: string }[] {
  const character = characterById.get(cast[turn % Math.max(1, cast.length)] ?? '')
  if (!character) return []
  const given = answer({ id: character.id }, { language, text, before: [], remembered: [], attempt: turn })
  return [{ name: inLanguage(language, character).name, dialog: character.sheet ? JSON.parse(given).dialogue : given }]
}
