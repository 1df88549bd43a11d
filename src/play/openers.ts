import { nav } from '../kit/navigator'
import type { CocChapter, PlayClue } from '../records/cocChapter'
import type { PointOfInterest } from '../records/cocTurn'
import type { PlayerCard, PlayerCardItem } from '../records/playerCard'
import type { WorldBookRecord } from '../records/worldBook'

export interface PlayRouteArg {
  worldBook: WorldBookRecord
  /** The first story of somebody new, which leads back to the start. */
  isForNewbieGuide: boolean
  isNeedStartNewChapter?: boolean
  playerCard?: PlayerCard
}
export interface ChapterMapArgs {
  worldBook: WorldBookRecord
  /** The record that the play screen shows: an unlocked map appears there too. */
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

/** Goes on with the story of a world book. `replace`: in place of the page that is open. */
export function openWorldBookChat(worldBook: WorldBookRecord, { replace = false } = {}) {
  const open = replace ? nav.replaceRoute.bind(nav) : nav.openRoute.bind(nav)
  return open(worldBookChatRoute(worldBook), { worldBook, isForNewbieGuide: false })
}
