import type { Words } from '../frame/language.ts'

export type Sex = 'MALE' | 'FEMALE' | 'OTHER'
export type Temper = 'gentle' | 'wry' | 'bold' | 'cool'
export type ReviewState = 'UNCHECKED' | 'CHECKED' | 'DISRECOMMEND' | 'REFUSE' | 'APPEAL' | 'FORBIDDEN'

/** A character as told in one language. */
export interface Telling {
  name: string
  story: string
  personality: string
  /** Their first words. */
  opening: string
  /** What they do while they talk. */
  acts: string[]
  /** What they bring up by themselves. */
  tells: string[]
  asks: string[]
}

/** One part of a sandbox character's structured answers. */
export interface SheetField {
  name: Words
  about: Words
  /** Goes from one to the next as the story goes on. */
  values?: { en: string[]; zh: string[]; ja: string[] }
  /** A count that starts here and changes by so much with every answer. */
  count?: { from: number; by: number; least: number; most: number }
  /** Several of the values at a time. */
  several?: number
  hidden?: boolean
  parts?: SheetField[]
}

export interface Character {
  id: string
  sex: Sex
  age: number
  temper: Temper
  category: string
  labels: string[]
  creator: string
  heat: number
  /** Names of pictures: the character, and another one behind the chat. */
  picture: string
  background?: string
  voice?: string
  verifyState?: ReviewState
  nsfw?: boolean
  private?: boolean
  chatEditable?: boolean
  sheet?: SheetField[]
  en: Telling
  zh: Telling
  ja: Telling
}

type Untold = Omit<Telling, 'name' | 'story'>
/** A character whose name, story and sex come with the picture. Its id is the picture's name. */
export type PaintedCharacter = Omit<Character, 'id' | 'sex' | 'en' | 'zh' | 'ja'> & { en: Untold; zh: Untold; ja: Untold }
