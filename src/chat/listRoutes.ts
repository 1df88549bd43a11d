import './listOpeners'
import { nav } from '../kit/navigator'

nav.addRoutes({
  '/world-book-conversation-list': { load: () => import('./conversations/WorldBookConversationListPage') },
})
