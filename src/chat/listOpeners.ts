import { nav } from '../kit/navigator'
import type { CharacterRecord } from '../records/character'
import type { CharacterCreateRequest, CharacterUpdateRequest } from '../records/characterRequests'
import type { MemoryBank } from '../records/chat'
import type { WorldBookRecord } from '../records/worldBook'

export interface VoiceChoice {
  /** The character as it will be saved. */
  requestData: CharacterCreateRequest | CharacterUpdateRequest
  /** Takes the new character; without it the app goes home and opens the chat with it. */
  complete?: (character: CharacterRecord) => void
}

/** A line of the user and the character's answer to it. */
export interface DialogueExamplePair {
  userLine: string
  characterLine: string
}

declare module '../kit/navigator' {
  interface Routes {
    '/chat': { arguments: undefined }
    '/chat-item-view': { arguments: undefined }
    '/world-book-conversation-list': { arguments: undefined }
    '/custom-character-voice': { arguments: VoiceChoice }
    '/dialogue-style': { arguments: readonly DialogueExamplePair[] | undefined; result: DialogueExamplePair[] }
    '/chat-photos': { arguments: undefined }
    '/memory_management': { arguments: undefined }
    '/memory_bank_details': { arguments: MemoryBank }
  }
}

export const worldBookChatRoute = (worldBook: WorldBookRecord) =>
  worldBook.mode === 'COC' ? '/world-book-coc-chat' : '/world-book-dnd-chat'

/** Goes on with the story of a world book. `replace`: in place of the page that is open. */
export function openWorldBookChat(worldBook: WorldBookRecord, { replace = false } = {}) {
  const open = replace ? nav.replaceRoute.bind(nav) : nav.openRoute.bind(nav)
  return open(worldBookChatRoute(worldBook), { worldBook, isForNewbieGuide: false })
}

/** Resolves with the examples once they are saved, and with nothing when the user went back. */
export const openDialogueStyleEditor = (examples: readonly DialogueExamplePair[]) => nav.openRoute('/dialogue-style', examples)
