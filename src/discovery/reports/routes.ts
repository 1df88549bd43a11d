import './openers'
import { nav } from '../../kit/navigator'
import { register } from '../../kit/registry'
import { AppealController } from './appeal/AppealController'

nav.addRoutes({
  '/profile_appeal': {
    load: () => import('./appeal/AppealPage'),
    bind: (creation) => void register(new AppealController(creation)),
  },
})
