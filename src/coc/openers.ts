import { nav } from '../kit/navigator'
import type { ChapterClue, ClueSource, CocChapterDraft, CocScene } from '../records/cocChapterDraft'
import type { PhotoPaperUseSource, ReviewState } from '../records/enums'
import type { DreamImage, DreamJobResult } from '../records/imageJobs'
import type { PlayerCard } from '../records/playerCard'
import type { WorldBookRecord } from '../records/worldBook'

export interface CocCreationArgs {
  /** When the user leaves, they are asked whether to keep the draft. */
  offerDraftOnExit?: boolean
  /** A card to go on with. */
  card?: PlayerCard
  /** Asked before the card is sent. */
  confirmBeforeSubmit?: () => Promise<boolean>
}
export interface ChapterCluesArgs {
  isEdit: boolean
  chosenImage?: DreamImage | DreamJobResult
  draft: CocChapterDraft
  /** Adds to the draft what another device has changed meanwhile. */
  beforeSaving?: () => Promise<boolean>
}

/** Shows what a picture takes and what it is for. True when the user pays; nothing is charged yet. */
export const openMapGenerationSheet = (source: PhotoPaperUseSource) => nav.openRoute('/coc-world-book-chapter-map-generate', source)

declare module '../kit/navigator' {
  interface Routes {
    /** True when the card was sent. */
    '/player-card-coc-creation': { arguments: CocCreationArgs | undefined; result: boolean }
    '/player-card-coc-creation-attributes': { arguments: undefined }
    '/player-card-coc-creation-fate': { arguments: undefined }
    '/player-card-coc-creation-skill': { arguments: undefined }
    '/player-card-coc-creation-skill-point': { arguments: undefined }
    '/player-card-coc-creation-profile': { arguments: undefined }
    '/player-card-coc-creation-items': { arguments: undefined }
    '/player-card-coc-creation-review': { arguments: undefined }
    '/player-card-selection': { arguments: WorldBookRecord }
    '/creation-center-player-card': { arguments: undefined }
    '/user-character-card': { arguments: undefined }
    /** The number of chapters there are afterwards. */
    '/coc-world-book-chapter-management': { arguments: { worldBookId: string; chapterVerifyState?: ReviewState }; result: number }
    /** A sheet: true when the user pays with photo paper. */
    '/coc-world-book-chapter-map-generate': { arguments: PhotoPaperUseSource; result: boolean }
    '/coc-world-book-chapter-edit': { arguments: { chapterIndex: number; world_book_id: string; chapterId?: string } }
    '/coc-world-book-chapter-scenes-details': {
      arguments: { chapter_scene_detail: CocScene; chapter_clues: ChapterClue[]; new_point_id: () => string }
      result: { chapter_scene_detail: CocScene; chapter_clues: ChapterClue[] } | { delete_explore_point: true }
    }
    '/coc-world-book-chapter-clues': { arguments: ChapterCluesArgs }
    '/coc-world-book-chapter-clues-details': {
      arguments: { clues_details_key: ChapterClue; available_clues_source_key: ClueSource[] }
      result: ChapterClue | { deleteChapterClueKey: true }
    }
  }
}
