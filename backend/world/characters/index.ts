import type { Character } from '../types.ts'
import { shore } from './shore.ts'
import { town } from './town.ts'

/** Dealt out in turns, so that neighbours come from different corners of the world. */
function deal(...groups: Character[][]): Character[] {
  const longest = Math.max(...groups.map((group) => group.length))
  return Array.from({ length: longest }, (_, turn) => groups.flatMap((group) => group[turn] ?? [])).flat()
}
export const characters = deal(town, shore)
export const characterById = new Map(characters.map((character) => [character.id, character]))
