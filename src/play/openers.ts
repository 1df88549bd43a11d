import { nav } from '../kit/navigator'
import type { CocChapter, PlayClue } from '../records/cocChapter'
import type { PointOfInterest } from '../records/cocTurn'
import type { PlayerCard, PlayerCardItem } from '../records/playerCard'
import type { WorldBookRecord } from '../records/worldBook'

export interface PlayRouteArg {
  worldBook: WorldBookRecord
  /** The first story of a new user. Leaving it leads to the main page. */
  isForNewbieGuide: boolean
  playerCard?: PlayerCard
}
export interface ChapterMapArgs {
  worldBook: WorldBookRecord
  /** The same record as on the play page, so that an unlocked map appears there too. */
  chapter: CocChapter
  currentLocation?: string
  pointsOfInterest?: readonly PointOfInterest[]
  /** Puts a picture behind the story. */
  onMapChanged?: (image: string) => void
}
export interface PlayChapterListArgs {
  worldBookId?: string
  onChapterChosen: (chapter: CocChapter) => void
}

declare module '../kit/navigator' {
  interface Routes {
    '/world-book-coc-chat': { arguments: PlayRouteArg }
    '/world-book-dnd-chat': { arguments: PlayRouteArg }
    '/world-book-coc-chapter-map': { arguments: ChapterMapArgs }
    '/world-book-coc-play-chapter-list': { arguments: PlayChapterListArgs }
    '/world-book-coc-play-clues': { arguments: { clues: readonly PlayClue[] } }
    '/world-book-coc-play-items': { arguments: { items: readonly PlayerCardItem[] } }
    '/coc-chapter-map-instruction': { arguments: undefined }
    '/world-book-message-record': { arguments: WorldBookRecord }
  }
}

export const worldBookChatRoute = (worldBook: WorldBookRecord) =>
  worldBook.mode === 'COC' ? '/world-book-coc-chat' : '/world-book-dnd-chat'

/** Opens the story of a world book. With `replace`, in place of the current page. */
export function openWorldBookChat(worldBook: WorldBookRecord, { replace = false } = {}) {
  const open = replace ? nav.replaceRoute.bind(nav) : nav.openRoute.bind(nav)
  return open(worldBookChatRoute(worldBook), { worldBook, isForNewbieGuide: false })
}
