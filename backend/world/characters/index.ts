import { pictureNamed } from '../pictures.ts'
import type { Character, PaintedCharacter } from '../types.ts'
import { archive } from './archive.ts'
import { court } from './court.ts'
import { games } from './games.ts'
import { gardens } from './gardens.ts'
import { hours } from './hours.ts'
import { marked } from './marked.ts'
import { north } from './north.ts'
import { roads } from './roads.ts'
import { shore } from './shore.ts'
import { spirits } from './spirits.ts'
import { town } from './town.ts'
import { village } from './village.ts'
import { voyages } from './voyages.ts'

const sexes = { female: 'FEMALE', male: 'MALE', other: 'OTHER' } as const

/** Leaves out characters that have no picture yet. */
function introduce(group: PaintedCharacter[]): Character[] {
  return group.flatMap((character) => {
    const { title, premise, gender = 'other' } = pictureNamed(character.picture) ?? {}
    if (!title || !premise) return []
    const tell = (key: 'en' | 'zh' | 'ja') => ({ ...character[key], name: title[key], story: premise[key] })
    return { ...character, id: character.picture, sex: sexes[gender], en: tell('en'), zh: tell('zh'), ja: tell('ja') }
  })
}
/** Takes one character from each group in turn, so that similar ones are not next to each other. */
function deal(groups: Character[][]): Character[] {
  const longest = Math.max(...groups.map((group) => group.length))
  return Array.from({ length: longest }, (_, turn) => groups.flatMap((group) => group[turn] ?? [])).flat()
}
/** Puts the second list evenly between the first. */
export function spread<T>(first: readonly T[], second: readonly T[]): T[] {
  const mixed = [
    ...first.map((item, index) => ({ item, at: (index + 0.5) / first.length })),
    ...second.map((item, index) => ({ item, at: (index + 0.6) / second.length })),
  ]
  return mixed.sort((a, b) => a.at - b.at).map(({ item }) => item)
}
const talkers = deal([
  ...[archive, court, voyages].map(introduce),
  town,
  ...[gardens, spirits, north, hours].map(introduce),
  shore,
  ...[roads, village].map(introduce),
])
export const characters = [...spread(talkers, introduce(games)), ...marked]
export const characterById = new Map(characters.map((character) => [character.id, character]))
