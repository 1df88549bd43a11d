import './openers'
import { nav } from '../../kit/navigator'
import { register } from '../../kit/registry'

nav.addRoutes({
  '/web': { load: () => import('./WebPage'), bind: (argument, { WebPageController }) => register(new WebPageController(argument)) },
})
