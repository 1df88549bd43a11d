/*
 * Turns the lists of characters, worlds, scenes, maps, users and banners into one list that pairs
 * each picture to paint with data on the files it yields. The builders split an item into fields
 * for the listing and fields for the painting, then add size, type and any cuts. Listed sizes
 * follow the cut where there is one, otherwise the whole work, so both halves of an entry must
 * change together.
 */
import type { Cut, Scene, Work } from '../paint/main.ts'
import { banners } from './banners.ts'
import { characters } from './characters.ts'
import type { Genre, Texts } from './kinds.ts'
import { maps } from './maps.ts'
import { moreCharacters } from './moreCharacters.ts'
import { moreWorlds } from './moreWorlds.ts'
import { scenes } from './scenes.ts'
import { users } from './users.ts'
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
  language?: 'en' | 'zh' | 'ja'
}

export interface Entry {
  work: Work
  /** One for each file that the work gives. */
  listed: Listed[]
}

const endings = { 'image/webp': 'webp', 'image/png': 'png', 'image/jpeg': 'jpg' } as const
const webp = { type: 'image/webp', quality: 0.86 } as const

/** The square around the face. */
function face(scene: Scene): Cut {
  const { scale = 1.3, x = 400, y = 430 } = scene.who ?? scene.creature ?? {}
  // The default scale gives 400 * 1.3 = 520, and from a scale of 2 upwards the side stays at 800.
  const side = Math.round(Math.min(800, 400 * scale))
  // Slightly more than half of the square lies above y. With the defaults it starts at x = 400 -
  // 260 = 140 and y = 430 - 280.8, rounded to 149.
  return { x: Math.max(0, Math.round(x - side / 2)), y: Math.round(Math.max(0, y - side * 0.54)), width: side, height: side, to: 400 }
}

const people = [...characters, ...moreCharacters].flatMap((character, index): Entry[] => {
  const { name, gender, genre, mood, tags, title, premise, more = [], ...scene } = character
  const shared = { genre, tags, gender }
  // Indexes 4, 13, 22 and so on become JPEG. The index runs across both lists, so inserting a
  // character changes the type and file ending of later ones.
  const type = index % 9 === 4 ? 'image/jpeg' : 'image/webp'
  const size = { width: 800, height: 1200 }
  // Listed files stand in the order of the cuts: full picture, then face.
  return [
    {
      work: { ...scene, name, ...size, type, quality: webp.quality, cuts: [{ x: 0, y: 0, ...size, to: 800 }, face(scene)] },
      listed: [
        { file: `${name}.${endings[type]}`, name, kind: 'character', ...size, ...shared, mood, title, premise },
        {
          file: `${name}-avatar.${endings[type]}`,
          name: `${name}-avatar`,
          kind: 'avatar',
          width: 400,
          height: 400,
          ...shared,
          mood,
          of: name,
        },
      ],
    },
    ...more.map(({ mood: changed, ...change }, number): Entry => {
      // The main picture counts as the first, so further ones start at "-2".
      const second = `${name}-${number + 2}`
      return {
        work: { ...scene, ...change, name: second, seed: name, ...size, ...webp },
        listed: [{ file: `${second}.webp`, name: second, kind: 'character', ...size, ...shared, mood: changed, of: name }],
      }
    }),
  ]
})

const covers = [...worlds, ...moreWorlds].map(({ name, genre, mood, tags, title, premise, wide, ...scene }): Entry => {
  const size = wide ? { width: 1200, height: 800 } : { width: 800, height: 1200 }
  return {
    work: { ...scene, name, ...size, ...webp },
    listed: [{ file: `${name}.webp`, name, kind: 'cover', ...size, genre, mood, tags, title, premise }],
  }
})

const dreams = scenes.map(({ name, genre, mood, title, wide, ...scene }, index): Entry => {
  // The odd size belongs to the fifth scene by position, so reordering scenes.ts moves it to
  // another one.
  const size = wide ? { width: 1200, height: 800 } : index === 4 ? { width: 683, height: 1024 } : { width: 800, height: 1200 }
  return {
    work: { ...scene, name, ...size, ...webp },
    listed: [{ file: `${name}.webp`, name, kind: 'scene', ...size, genre, mood, tags: [scene.place], title }],
  }
})

const plans = maps.map(({ name, genre, mood, tone, title, plan }): Entry => {
  const size = { width: 1024, height: 1024 }
  return {
    work: { name, tone, plan, ...size, ...webp },
    listed: [{ file: `${name}.webp`, name, kind: 'map', ...size, genre, mood, tags: ['map', plan.style], title }],
  }
})

const faces = users.map(({ name, gender, title, ...scene }, index): Entry => {
  const type = index % 12 === 7 ? 'image/png' : 'image/webp'
  const someone = scene.invent ?? scene.creature
  // Without a figure there is no face to find, so the whole 600 square is kept.
  const side = someone ? 800 : 600
  return {
    work: {
      ...scene,
      name,
      width: side,
      height: side,
      type,
      quality: webp.quality,
      cuts: [someone ? face(scene) : { x: 0, y: 0, width: side, height: side, to: 400 }],
    },
    listed: [
      {
        file: `${name}.${endings[type]}`,
        name,
        kind: 'user',
        genre: 'cosy',
        width: 400,
        height: 400,
        gender,
        mood: scene.tone,
        tags: [scene.place],
        title,
      },
    ],
  }
})

const strips = banners.map(({ name, language, top, width, scene, mood, words: [large, small] }): Entry => {
  // A wide view, of which only a strip is kept.
  const seen = 2000
  // 2000 * 228 / 1083 rounds to 421, which keeps the listed proportions; a top of 360 then ends at
  // 781, within the height of 1000.
  const height = Math.round((seen * 228) / 1083)
  // Dropping the language ending from the name gives all three versions of a banner the same seed.
  return {
    work: {
      ...scene,
      name,
      seed: name.slice(0, -3),
      width,
      height: 1000,
      ...webp,
      words: { large, small, x: 100, y: top + height / 2 },
      cuts: [{ x: 0, y: top, width: seen, height, to: 1083 }],
    },
    listed: [{ file: `${name}.webp`, name, kind: 'banner', width: 1083, height: 228, genre: 'adventure', mood, tags: [], language }],
  }
})

export const entries: Entry[] = [...people, ...covers, ...dreams, ...plans, ...faces, ...strips]
