import { answer } from '../chat/answer.ts'
import { inLanguage, type Language } from '../frame/language.ts'
import { characterById } from '../world/characters/index.ts'

interface Company {
  language: Language
  /** Characters whom one meets. */
  cast: readonly string[]
}
/** Lets the characters of the story take turns to answer the player. Without a text, they begin a subject themselves. */
export function companion({ language, cast }: Company, turn: number, text: string): { name: string; dialog: string }[] {
  const character = characterById.get(cast[turn % Math.max(1, cast.length)] ?? '')
  if (!character) return []
  const given = answer({ id: character.id }, { language, text, before: [], remembered: [], attempt: turn })
  return [{ name: inLanguage(language, character).name, dialog: character.sheet ? JSON.parse(given).dialogue : given }]
}
