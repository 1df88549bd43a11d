import './openers'
import { nav } from '../kit/navigator'

nav.addRoutes({
  '/creation-center-entrance': { load: () => import('./CreationCenterPage'), transition: 'up' },
})
