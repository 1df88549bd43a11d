import type { Work } from '../paint/main.ts'
import { characters } from './characters.ts'
import type { Genre, Scene, Texts } from './kinds.ts'
import { worlds } from './worlds.ts'

export interface Listed {
  file: string
  name: string
  kind: 'character' | 'avatar' | 'cover' | 'scene' | 'map' | 'user' | 'banner'
  width: number
  height: number
  genre: Genre
  mood: string
  tags: string[]
  gender?: 'female' | 'male' | 'other'
  title?: Texts
  premise?: Texts
  /** The character whom an avatar or a further picture shows. */
  of?: string
}

interface Entry {
  work: Work
  file: string
  avatarFile?: string
  listed: Listed[]
}

const endings = { 'image/webp': 'webp', 'image/png': 'png', 'image/jpeg': 'jpg' } as const

/** The square around the face. */
function face(scene: Scene): { x: number; y: number; side: number; size: number } {
  const scale = scene.who?.scale ?? 1.3
  const x = scene.who?.x ?? 400
  const y = scene.who?.y ?? 430
  const side = Math.min(800, 400 * scale)
  return { x: Math.round(x - side / 2), y: Math.round(Math.max(0, y - side * 0.54)), side: Math.round(side), size: 400 }
}

const people = characters.flatMap((character, index): Entry[] => {
  const { name, gender, genre, mood, tags, title, premise, more = [], tone, place, drift, who } = character
  const shared = { genre, tags, gender }
  const type = index % 9 === 4 ? 'image/jpeg' : 'image/webp'
  const file = `${name}.${endings[type]}`
  const avatarFile = `${name}-avatar.${endings[type]}`
  const main: Scene = { tone, place, ...(drift && { drift }), ...(who && { who }) }
  return [
    {
      work: { ...main, name, width: 800, height: 1200, type, quality: 0.84, avatar: face(main) },
      file,
      avatarFile,
      listed: [
        { file, name, kind: 'character', width: 800, height: 1200, ...shared, mood, title, premise },
        { file: avatarFile, name: `${name}-avatar`, kind: 'avatar', width: 400, height: 400, ...shared, mood, of: name },
      ],
    },
    ...more.map((change, number): Entry => {
      const { mood: changed, ...scene } = change
      const second = `${name}-${number + 2}`
      return {
        work: { ...main, ...scene, name: second, seed: name, width: 800, height: 1200, type: 'image/webp', quality: 0.84 },
        file: `${second}.webp`,
        listed: [{ file: `${second}.webp`, name: second, kind: 'character', width: 800, height: 1200, ...shared, mood: changed, of: name }],
      }
    }),
  ]
})

const covers = worlds.map(({ name, genre, mood, tags, title, premise, wide, ...scene }): Entry => {
  const [width, height] = wide ? [1200, 800] : [800, 1200]
  const file = `${name}.webp`
  return {
    work: { ...scene, name, width, height, type: 'image/webp', quality: 0.84 },
    file,
    listed: [{ file, name, kind: 'cover', width, height, genre, mood, tags, title, premise }],
  }
})

export const entries: Entry[] = [...people, ...covers]
