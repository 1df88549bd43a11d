import './openers'
import { nav } from '../kit/navigator'
import { register } from '../kit/registry'

nav.addRoutes({
  '/other-profile': {
    load: () => import('./other/OtherProfilePage'),
    bind: (user, { OtherProfileController }) => register(new OtherProfileController(user)),
  },
  '/interactive': {
    load: () => import('./follows/FollowListsPage'),
    bind: (args, { FollowListsController }) => register(new FollowListsController(args)),
  },
  '/favorites': {
    load: () => import('./favorites/FavoritesPage'),
    bind: (_, { FavoritesController }) => register(new FavoritesController()),
  },
})
