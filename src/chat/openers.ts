import { nav } from '../kit/navigator'
import type { CharacterRecord, VoiceRecord } from '../records/character'
import type { CharacterCreateRequest, CharacterUpdateRequest } from '../records/characterRequests'
import type { MemoryBank } from '../records/chat'
import type { CharacterSex } from '../records/enums'

export interface VoiceChoice {
  /** The character to be saved with the chosen voice. Without it, the voice is returned to the caller. */
  requestData?: CharacterCreateRequest | CharacterUpdateRequest
  /** Without `requestData`: the sex and the current voice of the character. */
  sex?: CharacterSex
  voice?: VoiceRecord
  /** Called with the new character. If not given, the app returns to the home page and opens a chat with it. */
  complete?: (character: CharacterRecord) => void
}

/** A line of the user and the character's answer to it. */
export interface DialogueExamplePair {
  userLine: string
  characterLine: string
}

declare module '../kit/navigator' {
  interface Routes {
    '/character-chat': { arguments: CharacterRecord }
    '/chat': { arguments: undefined }
    '/chat-item-view': { arguments: undefined }
    '/world-book-conversation-list': { arguments: undefined }
    '/custom-character-voice': { arguments: VoiceChoice; result: VoiceRecord }
    '/dialogue-style': { arguments: readonly DialogueExamplePair[] | undefined; result: DialogueExamplePair[] }
    '/chat-photos': { arguments: undefined }
    '/memory_management': { arguments: undefined }
    '/memory_bank_details': { arguments: MemoryBank | string }
  }
}

/** Resolves with the examples once they are saved, and with nothing when the user went back. */
export const openDialogueStyleEditor = (examples: readonly DialogueExamplePair[]) => nav.openRoute('/dialogue-style', examples)

const route = '/character-chat'

/** Opens the chat with a character, whose record the chat shares with the caller. A second tap opens it only once. */
export function openCharacterChat(character: CharacterRecord) {
  const { top } = nav
  const isOverChat = top?.name === route
  if (isOverChat && character.equals(top.args)) return Promise.resolve(undefined)
  return nav.openRoute(route, character, { allowDuplicate: isOverChat })
}
