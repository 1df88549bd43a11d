import { notByLink, pagesOf } from '../kit/navigator'
import { register } from '../kit/registry'
import { CharacterRecord } from '../records/character'

export const chatPages = pagesOf({
  '/character-chat': {
    load: () => import('./characterChat/CharacterChatPage'),
    fromLink: ({ id }) => !!id && CharacterRecord.of({ id }),
    bind: (character, { CharacterChatController }) => register(new CharacterChatController(character)),
  },
  '/chat': { load: () => import('./pager/ChatTabPage'), bind: (_, { ChatTabController }) => register(new ChatTabController()) },
  '/chat-item-view': { load: () => import('./pager/ChatItemViewPage') },
  '/world-book-conversation-list': { load: () => import('./conversations/WorldBookConversationListPage') },
  '/memory_management': {
    load: () => import('./memory/MemoryManagementPage'),
    bind: (_, { MemoryManagementController }) => register(new MemoryManagementController()),
    transition: 'up',
  },
  '/memory_bank_details': {
    load: () => import('./memory/MemoryBankDetailsPage'),
    fromLink: ({ id }) => id || false,
    bind: (scroll, { MemoryBankDetailsController }) => register(new MemoryBankDetailsController(scroll)),
  },
  '/dialogue-style': {
    load: () => import('./dialogueStyle/DialogueStylePage'),
    bind: (examples, { DialogueStyleController }) => register(new DialogueStyleController(examples)),
  },
  '/chat-photos': {
    load: () => import('./photos/ChatPhotosPage'),
    bind: (_, { ChatPhotosController }) => register(new ChatPhotosController()),
  },
  '/custom-character-voice': {
    load: () => import('./voices/CharacterVoicePage'),
    fromLink: notByLink,
    bind: (choice, { CharacterVoiceController }) => register(new CharacterVoiceController(choice)),
  },
})
