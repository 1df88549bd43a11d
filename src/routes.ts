import './app/openers'
import './chat/listRoutes'
import './chat/routes'
import './discovery/reports/routes'
import './discovery/routes'
import './laterRoutes'
import { nav } from './kit/navigator'

nav.addRoutes({
  '/login': { load: () => import('./signin/LoginPage'), transition: 'fade' },
  '/user-info-improve': { load: () => import('./app/LaterPage') },
})
