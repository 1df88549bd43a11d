import { pagesOf } from '../kit/navigator'
import { register } from '../kit/registry'
import { WorldBookRecord } from '../records/worldBook'
import type { PlayRouteArg } from './openers'

/** A link or an address gives no more than the world itself. */
const asPlay = (args: PlayRouteArg): PlayRouteArg =>
  args.worldBook instanceof WorldBookRecord
    ? args
    : Object.assign(args, { worldBook: WorldBookRecord.fromJson(args), isForNewbieGuide: false })

/** Over the story, which stays in sight and goes on. */
const over = { transition: 'fade', duration: 200, opaque: false } as const

export const playPages = pagesOf({
  '/world-book-coc-chat': {
    load: () => import('./coc/CocPlayPage'),
    bind: (args, { CocPlayController }) => register(new CocPlayController(asPlay(args))),
  },
  '/world-book-dnd-chat': {
    load: () => import('./dnd/DndPlayPage'),
    bind: (args, { DndPlayController }) => register(new DndPlayController(asPlay(args))),
  },
  '/world-book-coc-chapter-map': {
    load: () => import('./map/ChapterMapPage'),
    bind: (args, { ChapterMapController }) => register(new ChapterMapController(args)),
    ...over,
  },
  '/world-book-coc-play-chapter-list': {
    load: () => import('./chapters/PlayChapterListPage'),
    bind: (args, { ChapterListState }) => void register(new ChapterListState(args?.worldBookId ?? '')).load(),
    ...over,
  },
  '/world-book-coc-play-clues': { load: () => import('./clues/PlayCluesPage'), ...over },
  '/world-book-coc-play-items': { load: () => import('./items/PlayItemsPage'), ...over },
  '/coc-chapter-map-instruction': { load: () => import('./map/ChapterMapInstructionPage'), transition: 'up' },
  '/world-book-message-record': {
    load: () => import('./record/MessageRecordPage'),
    bind: (worldBook, { MessageRecordController }) => register(new MessageRecordController(worldBook ?? new WorldBookRecord())),
  },
})
