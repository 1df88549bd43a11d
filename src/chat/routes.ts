import './openers'
import { nav } from '../kit/navigator'

nav.addRoutes({
  '/character-chat': { load: () => import('../app/LaterPage') },
})
