import type { CharacterRecord } from '../../records/character'
import { ChatController } from './ChatController'

/** The chat page: one character, from the page's opening to its end. */
export class CharacterChatController extends ChatController {
  constructor(private readonly shown: CharacterRecord) {
    super()
  }
  override onInit() {
    super.onInit()
    this.setCharacter(this.shown)
  }
}
