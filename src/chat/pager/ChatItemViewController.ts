import type { CharacterRecord } from '../../records/character'
import { ChatController } from '../characterChat/ChatController'

interface Place {
  /** Whether this chat is the one that the user looks at. */
  isSeen: (chat: ChatController) => boolean
  remove: (character: CharacterRecord) => void
}

/** A chat in the pager, which shows one character after another. */
export class ChatItemViewController extends ChatController {
  constructor(private readonly place: Place) {
    super()
  }
  /** While it is out of sight, it does not begin to load a history. */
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
