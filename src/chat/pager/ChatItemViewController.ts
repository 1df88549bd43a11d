import type { CharacterRecord } from '../../records/character'
import { ChatController } from '../characterChat/ChatController'

interface Place {
  /** Whether this chat is the one that the user looks at. */
  isSeen: (chat: ChatController) => boolean
  remove: (character: CharacterRecord) => void
}

/** A chat that the pager hands from one character to the next. Out of sight it loads nothing. */
export class ChatItemViewController extends ChatController {
  constructor(private readonly place: Place) {
    super()
    const load = this.loadOlderMessages
    this.loadOlderMessages = async () => {
      if (this.isOnScreen) await load()
    }
  }
  override get isOnScreen(): boolean {
    return this.place.isSeen(this)
  }
  protected override onCharacterDisabled() {
    if (this.character) this.place.remove(this.character)
  }
}
