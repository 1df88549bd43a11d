import { nav } from '../kit/navigator'
import type { CategoryLabel, CharacterRecord } from '../records/character'
import type { RulesetMode } from '../records/enums'
import type { DreamImage } from '../records/imageJobs'
import type { StoryChapter, WorldBookDm, WorldBookRecord } from '../records/worldBook'

export interface WorldBookCreateArgs {
  /** The name under which the new world is stored. Without it, the latest draft with these rules is continued. */
  work?: { readonly new: string }
  /** A picture for the cover. */
  album?: DreamImage
  /** Called once the new world is stored, if the author has agreed that it replaces another draft. */
  dropFormer?: () => unknown
  /** Creates nothing, but changes the tags of an existing world, or its introduction if one is given. */
  edited?: { tags: readonly CategoryLabel[]; introduction?: string }
}
export interface WorldBookDetailArgs {
  worldBook: WorldBookRecord
  /** The page has a button to play. Without it, the page belongs to a story that is being played. */
  isShowChatButton: boolean
  /** The record was just loaded, and need not be loaded again. */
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
    /** The result is the edited part. */
    '/world-book-create': { arguments: WorldBookCreateArgs; result: CategoryLabel[] | string }
    '/coc-world-book-create': { arguments: WorldBookCreateArgs; result: CategoryLabel[] }
    '/world-book-edit': { arguments: WorldBookEditArgs; result: WorldBookRecord }
    '/coc-world-book-edit': { arguments: WorldBookEditArgs; result: WorldBookRecord }
    '/world-book-chapter': {
      arguments: { worldBook: WorldBookRecord; chapter?: StoryChapter }
      result: StoryChapter
    }
    '/world-book-chapter-index': {
      /** `updateAction` gets the list of chapters when the page closes. */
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
export const openWorldBookEditor = (worldBook: WorldBookRecord) =>
  nav.openRoute(worldBook.mode === 'COC' ? '/coc-world-book-edit' : '/world-book-edit', { worldBook, isNewCreate: false })
