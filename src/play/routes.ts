import { type LinkQuery, notByLink, pagesOf } from '../kit/navigator'
import { register } from '../kit/registry'
import type { RulesetMode } from '../records/enums'
import { WorldBookRecord } from '../records/worldBook'
import type { PlayRouteArg } from './openers'

const playOf =
  (mode: RulesetMode) =>
  ({ id }: LinkQuery): PlayRouteArg | false =>
    !!id && { worldBook: WorldBookRecord.of({ id, mode }), isForNewbieGuide: false }

/** Over the story, which stays in sight and goes on. */
const over = { transition: 'fade', duration: 200, opaque: false } as const

export const playPages = pagesOf({
  '/world-book-coc-chat': {
    load: () => import('./coc/CocPlayPage'),
    fromLink: playOf('COC'),
    bind: (args, { CocPlayController }) => register(new CocPlayController(args)),
  },
  '/world-book-dnd-chat': {
    load: () => import('./dnd/DndPlayPage'),
    fromLink: playOf('DND'),
    bind: (args, { DndPlayController }) => register(new DndPlayController(args)),
  },
  '/world-book-coc-chapter-map': {
    load: () => import('./map/ChapterMapPage'),
    fromLink: notByLink,
    bind: (args, { ChapterMapController }) => register(new ChapterMapController(args)),
    ...over,
  },
  '/world-book-coc-play-chapter-list': {
    load: () => import('./chapters/PlayChapterListPage'),
    fromLink: notByLink,
    bind: (args, { ChapterListState }) => void register(new ChapterListState(args.worldBookId ?? '')).load(),
    ...over,
  },
  '/world-book-coc-play-clues': { load: () => import('./clues/PlayCluesPage'), ...over, fromLink: notByLink },
  '/world-book-coc-play-items': { load: () => import('./items/PlayItemsPage'), ...over, fromLink: notByLink },
  '/coc-chapter-map-instruction': { load: () => import('./map/ChapterMapInstructionPage'), transition: 'up' },
  '/world-book-message-record': {
    load: () => import('./record/MessageRecordPage'),
    fromLink: ({ id }) => !!id && WorldBookRecord.of({ id }),
    bind: (worldBook, { MessageRecordController }) => register(new MessageRecordController(worldBook)),
  },
})
