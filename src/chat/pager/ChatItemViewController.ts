import type { CharacterRecord } from '../../records/character'
import { ChatController } from '../characterChat/ChatController'

interface Place {
  /** Whether this chat is the one that the user looks at. */
  isSeen: (chat: ChatController) => boolean
  remove: (character: CharacterRecord) => void
}

/** A chat that the pager hands from one character to the next. */
export class ChatItemViewController extends ChatController {
  constructor(private readonly place: Place) {
    super()
  }
  /** Out of sight it begins no history. */
  override async update() {
    return (this.isOnScreen || !this.history.isPending) && super.update()
  }
  override get isOnScreen(): boolean {
    return this.place.isSeen(this)
  }
  override get isStarting() {
    return this.isOnScreen && super.isStarting
  }
  protected override onCharacterDisabled() {
    if (this.character) this.place.remove(this.character)
  }
}
