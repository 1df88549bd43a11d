import './openers'
import { nav } from '../kit/navigator'
import { register } from '../kit/registry'
import { WorldBookRecord } from '../records/worldBook'
import type { PlayRouteArg } from './openers'

/** A link or an address gives no more than the world itself. */
const asPlay = (args: PlayRouteArg): PlayRouteArg =>
  args.worldBook instanceof WorldBookRecord
    ? args
    : Object.assign(args, { worldBook: WorldBookRecord.fromJson(args), isForNewbieGuide: false })

nav.addRoutes({
  '/world-book-coc-chat': {
    load: () => import('./coc/CocPlayPage'),
    bind: (args, { CocPlayController }) => register(new CocPlayController(asPlay(args))),
  },
  '/world-book-dnd-chat': {
    load: () => import('./dnd/DndPlayPage'),
    bind: (args, { DndPlayController }) => register(new DndPlayController(asPlay(args))),
  },
})
