import { observable } from 'mobx'
import { changeConversation } from '../../chat/messages/ownChanges'
import { Signal } from '../../kit/signal'
import type { MessageImage, RichChatMessage } from '../../records/chat'
import type { CocTurnReply } from '../../records/cocTurn'
import { PlayItem } from '../session/PlayItem'
import { cocParts, cocTurnOf } from '../session/replies'

export const mostIllustrations = 3

// A message has its pictures on every page that shows it, also if the page that has asked for them was left.

/** How many are being drawn, by the id of the message. */
export const picturesInWork = observable.map<string, number>()
interface PictureChange {
  message: RichChatMessage
  change: (images: readonly MessageImage[]) => readonly MessageImage[]
}
const pictureChanges = new Signal<PictureChange>()
export function changePictures(message: RichChatMessage, change: PictureChange['change']) {
  pictureChanges.emit({ message, change })
  // A history that was asked for before does not know of it yet, and is read again.
  void changeConversation(message.roleId ?? '', async () => {})
}
export const followPictures = (items: () => readonly CocItem[]) =>
  pictureChanges.listen(({ message: { id }, change }) => {
    for (const item of items()) if (item.id === id) item.message.images = [...change(item.images)]
  })

/** A message in an investigation, with the pictures that were drawn for it. */
export class CocItem extends PlayItem<RichChatMessage> {
  private turnRead?: { content: string; turn: CocTurnReply | undefined }

  constructor(message: RichChatMessage) {
    super(message, cocParts)
  }
  get images(): readonly MessageImage[] {
    return this.message.images
  }
  /** How many pictures are being drawn. */
  get pendingImages() {
    return picturesInWork.get(this.id ?? '') ?? 0
  }
  get isIllustrated() {
    return this.images.length + this.pendingImages > 0
  }
  /** Not set for a move of the player, or for a reply that cannot be read. */
  get turn(): CocTurnReply | undefined {
    if (this.isFromUser) return undefined
    const { content } = this
    if (this.turnRead?.content !== content) this.turnRead = { content, turn: cocTurnOf(content) }
    return this.turnRead.turn
  }
  /** The player has found all core clues of the chapter. */
  get isSolution() {
    const core = this.turn?.playerAwareness.objectiveTracker.filter(({ isCoreClue }) => isCoreClue)
    return !!core?.length && core.every(({ isFound }) => isFound)
  }
  /** The hidden message with which a chapter begins. Only messages from the back end are marked as such. */
  get isChapterStart() {
    return this.message.msgType === 'PROMPT' || (this.isFromUser && super.isHidden)
  }
  override get isHidden() {
    return this.isChapterStart || super.isHidden
  }
}
