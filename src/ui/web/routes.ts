import './openers'
import { nav } from '../../kit/navigator'
import { register } from '../../kit/registry'
import { WebPageController } from './WebPageController'

nav.addRoutes({
  '/web': { load: () => import('./WebPage'), bind: (argument) => void register(new WebPageController(argument)) },
})
