import './openers'
import { nav } from '../kit/navigator'
import { register } from '../kit/registry'
import { CharacterRecord } from '../records/character'

nav.addRoutes({
  '/character-chat': {
    load: () => import('./characterChat/CharacterChatPage'),
    bind: (character, { CharacterChatController }) =>
      register(new CharacterChatController(character instanceof CharacterRecord ? character : CharacterRecord.fromJson(character))),
  },
})

declare module '../kit/navigator' {
  interface Routes {
    '/chat-bench': { arguments: unknown }
  }
}
if (import.meta.env.DEV || import.meta.env.VITE_DEV_ROUTES)
  nav.addRoutes({ '/chat-bench': { load: () => import('./characterChat/bench/ChatBenchPage') } })
