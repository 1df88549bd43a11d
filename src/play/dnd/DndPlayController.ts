import { ChatMessage } from '../../records/chat'
import { diceMove } from '../session/inputs'
import { PlayController } from '../session/PlayController'
import { PlayItem } from '../session/PlayItem'
import { dndParts, type PlayOption } from '../session/replies'

export type DndItem = PlayItem<ChatMessage>

/** A quest: the player types what they do, chooses an offer or throws the dice. */
export class DndPlayController extends PlayController<ChatMessage, DndItem> {
  readonly event = 'world_book_message'
  readonly messageType = ChatMessage

  override onInit() {
    super.onInit()
    this.onReply('world_book_message', (messages) => this.handleReplies(messages))
  }
  show(message: ChatMessage): DndItem {
    return new PlayItem(message, dndParts)
  }

  /** A move that is sent before the story has loaded would keep it from being opened. */
  override get canSend() {
    return super.canSend && (!this.history.isPending || this.history.hasFailed)
  }
  sendInput = () => {
    const text = this.inputText.trim()
    if (text && this.canSend) this.sendText(text)
  }
  /** Whether an offer can still be chosen. Older ones stay visible, but the story has moved on. */
  isOpen(item: DndItem) {
    return item === this.lastItem && !this.replyInProgress
  }
  choose(item: DndItem, option: PlayOption) {
    if (!this.isOpen(item)) return
    if ('die' in option) this.roll(option.die, diceMove)
    else this.sendText(option.text)
  }
  /** The first narration of all sets the scene. */
  isStoryStart(item: DndItem) {
    return !this.history.hasOlder && item.narration !== '' && item === this.items.find((shown) => !shown.isHidden)
  }
}
