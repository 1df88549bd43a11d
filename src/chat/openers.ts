import { nav } from '../kit/navigator'
import type { CharacterRecord } from '../records/character'

declare module '../kit/navigator' {
  interface Routes {
    '/character-chat': { arguments: CharacterRecord }
  }
}

const route = '/character-chat'

/** Opens the chat with a character, whose record the chat shares with the caller. A second tap opens it only once. */
export function openCharacterChat(character: CharacterRecord) {
  const { top } = nav
  const isOverChat = top?.name === route
  if (isOverChat && character.equals(top.args)) return Promise.resolve(undefined)
  return nav.openRoute(route, character, { allowDuplicate: isOverChat })
}
