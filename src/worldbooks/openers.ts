import { nav } from '../kit/navigator'
import type { CategoryLabel, CharacterRecord } from '../records/character'
import type { RulesetMode } from '../records/enums'
import type { DreamImage } from '../records/imageJobs'
import type { StoryChapter, WorldBookDm, WorldBookRecord } from '../records/worldBook'

export interface WorldBookCreateArgs {
  /** By what the form keeps the new world. Without it, the one of these rules that was begun last is gone on with. */
  work?: { readonly new: string }
  /** It becomes the cover. */
  album?: DreamImage
  /** Called once the new world is kept: the author has agreed that it replaces another draft. */
  dropFormer?: () => unknown
  /** Nothing is made: the author of a world changes its tags, or its introduction where one is given. */
  edited?: { tags: readonly CategoryLabel[]; introduction?: string }
}
export interface WorldBookDetailArgs {
  worldBook: WorldBookRecord
  /** The page offers to play. Without it, it belongs to a story that is being played. */
  isShowChatButton: boolean
  /** It was read just now, and is not asked for again. */
  isFresh?: boolean
}
export interface WorldBookEditArgs {
  worldBook: WorldBookRecord
  isNewCreate: boolean
}
export interface DmSelectArgs {
  mode: RulesetMode
  dm?: WorldBookDm
}

/** Something that can be true of an adventure, such as "wounded". */
export interface ExploreState {
  readonly name: string
  readonly description: string
}

declare module '../kit/navigator' {
  interface Routes {
    '/world-book-detail': {
      arguments: WorldBookDetailArgs
      /** Only for a story that is being played. */
      result: { isChapterSwitched: boolean }
    }
    '/world-book': { arguments: undefined }
    '/world-book-index': { arguments: undefined }
    '/world-book-search': { arguments: undefined }
    '/world-book-recommend-list': { arguments: undefined }
    '/world-book-create': { arguments: WorldBookCreateArgs; result: CategoryLabel[] | string }
    '/coc-world-book-create': { arguments: WorldBookCreateArgs; result: CategoryLabel[] }
    '/world-book-edit': { arguments: WorldBookEditArgs; result: WorldBookRecord }
    '/coc-world-book-edit': { arguments: WorldBookEditArgs; result: WorldBookRecord }
    '/world-book-chapter': {
      arguments: { worldBook: WorldBookRecord; chapter?: StoryChapter; chapterSerial?: number }
      result: StoryChapter
    }
    '/world-book-chapter-index': {
      /** `updateAction` hears on leaving which chapters there are. */
      arguments: { worldBook: WorldBookRecord; updateAction?: (chapters: StoryChapter[]) => void }
    }
    '/world-book-dm-select': { arguments: DmSelectArgs; result: WorldBookDm }
    '/world-book-dm': { arguments: WorldBookDm }
    '/world-book-character-select': { arguments: readonly CharacterRecord[]; result: CharacterRecord[] }
    '/world-book-image-create': {
      arguments: { worldBook?: WorldBookRecord; description?: string; paintStyleId?: string }
      result: { description: string; paintStyleId?: string }
    }
    '/world-book-open-setting-edit': { arguments: string | undefined; result: string }
    '/world-book-state-edit': { arguments: readonly ExploreState[] | undefined; result: ExploreState[] }
  }
}

export const openWorldBookDetail = (
  worldBook: WorldBookRecord,
  { isShowChatButton = false, isFresh = false }: Partial<WorldBookDetailArgs> = {},
) => nav.openRoute('/world-book-detail', { worldBook, isShowChatButton, isFresh })

/** Resolves with the saved world book, or with nothing when it was left as it is. */
export const openWorldBookEditor = (worldBook: WorldBookRecord, { isNewCreate = false } = {}) =>
  nav.openRoute(worldBook.mode === 'COC' ? '/coc-world-book-edit' : '/world-book-edit', { worldBook, isNewCreate })
