import './openers'
import { nav } from '../kit/navigator'
import { register } from '../kit/registry'
import { CharacterChatController } from './characterChat/CharacterChatController'

nav.addRoutes({
  '/character-chat': {
    load: () => import('./characterChat/CharacterChatPage'),
    bind: (character) => void register(new CharacterChatController(character)),
  },
})
