import type { ReviewState } from '../types.ts'

export interface WorldTelling {
  /** Continues after the first sentence: who the player is, and what is at stake. */
  more: string
  /** What the narrator says first. */
  opening: string
}
/** A story world. Its name and first sentence come with its cover, whose name is the id. */
export interface World {
  id: string
  mode: 'COC' | 'DND'
  labels: string[]
  creator: string
  narrator: string
  heat: number
  map?: string
  /** Characters whom one meets there. */
  cast: string[]
  /** Titles, where the story is told in chapters: "one; two | 一; 二 | 一; 二" */
  chapters?: string
  verifyState?: ReviewState
  private?: boolean
  nsfw?: boolean
  en: WorldTelling
  zh: WorldTelling
  ja: WorldTelling
}
