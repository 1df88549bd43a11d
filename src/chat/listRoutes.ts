import './listOpeners'
import { nav } from '../kit/navigator'
import { register } from '../kit/registry'
import { DialogueStyleController } from './dialogueStyle/DialogueStyleController'
import { MemoryBankDetailsController } from './memory/MemoryBankDetailsController'
import { MemoryManagementController } from './memory/MemoryManagementController'
import { ChatTabController } from './pager/ChatTabController'
import { ChatPhotosController } from './photos/ChatPhotosController'
import { CharacterVoiceController } from './voices/CharacterVoiceController'

nav.addRoutes({
  '/chat': { load: () => import('./pager/ChatTabPage'), bind: () => void register(new ChatTabController()) },
  '/chat-item-view': { load: () => import('./pager/ChatItemViewPage') },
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
  '/dialogue-style': {
    load: () => import('./dialogueStyle/DialogueStylePage'),
    bind: (examples) => void register(new DialogueStyleController(examples)),
  },
  '/chat-photos': {
    load: () => import('./photos/ChatPhotosPage'),
    bind: () => void register(new ChatPhotosController()),
  },
  '/custom-character-voice': {
    load: () => import('./voices/CharacterVoicePage'),
    bind: (choice) => void register(new CharacterVoiceController(choice)),
  },
})
