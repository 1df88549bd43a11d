import './openers'
import { nav } from '../../kit/navigator'
import { register } from '../../kit/registry'

nav.addRoutes({
  '/profile_appeal': {
    load: () => import('./appeal/AppealPage'),
    bind: (creation, { AppealController }) => register(new AppealController(creation)),
  },
})
