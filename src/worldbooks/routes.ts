import './openers'
import { nav } from '../kit/navigator'
import { register } from '../kit/registry'

nav.addRoutes({
  '/world-book-detail': {
    load: () => import('./detail/WorldBookDetailPage'),
    bind: (args, { WorldBookDetailController }) => register(new WorldBookDetailController(args)),
  },
  '/world-book-create': {
    load: () => import('./create/WorldBookCreatePage'),
    bind: (args, { WorldBookCreateController }) => register(new WorldBookCreateController('DND', args)),
    transition: 'up',
  },
  '/coc-world-book-create': {
    load: () => import('./create/WorldBookCreatePage'),
    bind: (args, { WorldBookCreateController }) => register(new WorldBookCreateController('COC', args)),
  },
  '/world-book-dm-select': {
    load: () => import('./dm/WorldBookDmSelectPage'),
    bind: (args, { WorldBookDmSelectController }) => register(new WorldBookDmSelectController(args)),
  },
  '/world-book-dm': { load: () => import('./dm/WorldBookDmPage') },
  '/world-book-character-select': {
    load: () => import('./characterSelect/WorldBookCharacterSelectPage'),
    bind: (args, { WorldBookCharacterSelectController }) => register(new WorldBookCharacterSelectController(args)),
  },
})
