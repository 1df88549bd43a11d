import { nav } from '../kit/navigator'
import type { CharacterRecord } from '../records/character'

declare module '../kit/navigator' {
  interface Routes {
    '/character-chat': { arguments: CharacterRecord }
  }
}

/** Opens the chat with a character, whose record the chat shares with the caller. */
export const openCharacterChat = (character: CharacterRecord) => nav.openRoute('/character-chat', character, { allowDuplicate: true })
