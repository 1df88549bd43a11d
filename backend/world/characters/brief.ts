/*
 * Builds a full three-language character from short texts that each pack English, Chinese and
 * Japanese into one string; the mark supplies the identity and whatever should differ from the
 * defaults.
 */
import { told } from '../told.ts'
import type { Character, Telling } from '../types.ts'

/**
 * These three fields are required because character() has no default for them; any other field of
 * Character may be given to replace a default.
 */
type Mark = Pick<Character, 'id' | 'picture' | 'creator'> & Partial<Character>

/** One short text in each language for each part of a telling. */
export function character(mark: Mark, name: string, story: string, opening: string, act: string, ...tells: string[]): Character {
  // Picks one language out of each packed text. The story also serves as the personality, the
  // single act becomes a list of one, and calling character() without tells gives an empty list.
  // The closing question is the same for each character built here.
  const tell = (key: 'en' | 'zh' | 'ja'): Telling => ({
    name: told(name)[key],
    story: told(story)[key],
    personality: told(story)[key],
    opening: told(opening)[key],
    acts: [told(act)[key]],
    tells: tells.map((text) => told(text)[key]),
    asks: [told('And you? | 你呢？ | あなたは？')[key]],
  })
  // Spread order decides who wins. The mark comes after the defaults, so draft-1 gets its own heat
  // of 412 instead of 3100 but keeps age 30. The tellings come after the mark, so an en, zh or ja
  // inside the mark would be replaced. A key set explicitly to undefined in the mark would still
  // erase its default.
  return {
    sex: 'OTHER',
    age: 30,
    temper: 'wry',
    category: 'mystery',
    labels: ['secret'],
    heat: 3100,
    ...mark,
    en: tell('en'),
    zh: tell('zh'),
    ja: tell('ja'),
  }
}
