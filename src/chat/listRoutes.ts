import './listOpeners'
import { nav } from '../kit/navigator'
import { register } from '../kit/registry'
import { MemoryBankDetailsController } from './memory/MemoryBankDetailsController'
import { MemoryManagementController } from './memory/MemoryManagementController'

nav.addRoutes({
  '/world-book-conversation-list': { load: () => import('./conversations/WorldBookConversationListPage') },
  '/memory_management': {
    load: () => import('./memory/MemoryManagementPage'),
    bind: () => void register(new MemoryManagementController()),
    transition: 'up',
  },
  '/memory_bank_details': {
    load: () => import('./memory/MemoryBankDetailsPage'),
    bind: (scroll) => void register(new MemoryBankDetailsController(scroll)),
  },
})
