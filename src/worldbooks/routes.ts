import './openers'
import { nav } from '../kit/navigator'
import { register } from '../kit/registry'

nav.addRoutes({
  '/world-book-detail': {
    load: () => import('./detail/WorldBookDetailPage'),
    bind: (args, { WorldBookDetailController }) => register(new WorldBookDetailController(args)),
  },
})
