/*
 * Shapes shared by the picture lists: each extends the paintable scene with the texts and labels
 * that entries.ts separates from it again.
 */
import type { Scene } from '../paint/main.ts'

export type { Scene }

export interface Texts {
  en: string
  zh: string
  ja: string
}

export type Genre = 'fantasy' | 'noir' | 'science fiction' | 'school' | 'historical' | 'cosy' | 'horror' | 'adventure' | 'romance'

export interface Character extends Scene {
  name: string
  gender: 'female' | 'male' | 'other'
  genre: Genre
  mood: string
  tags: string[]
  title: Texts
  premise: Texts
  /** Further pictures of the same character, for albums. */
  more?: (Partial<Scene> & { mood: string })[]
}

export interface World extends Scene {
  name: string
  genre: Genre
  mood: string
  tags: string[]
  title: Texts
  premise: Texts
  /**
   * When true, the cover is 1200 by 800 instead of 800 by 1200.
   */
  wide?: boolean
}
