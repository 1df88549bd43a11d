import { observable } from 'mobx'
import type { MessageImage, RichChatMessage } from '../../records/chat'
import type { CocTurnReply } from '../../records/cocTurn'
import { PlayItem } from '../session/PlayItem'
import { cocParts, cocTurnOf } from '../session/replies'

export const mostIllustrations = 3

/** A message in an investigation, with the pictures that were drawn for it. */
export class CocItem extends PlayItem<RichChatMessage> {
  /** Pictures that are being drawn. */
  @observable accessor pendingImages = 0
  private turnRead?: { content: string; turn: CocTurnReply | undefined }

  constructor(message: RichChatMessage) {
    super(message, cocParts)
  }
  get images(): readonly MessageImage[] {
    return this.message.images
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
  /** The hidden message with which a chapter begins. Only messages from the back end are marked as such. */
  get isChapterStart() {
    return this.message.msgType === 'PROMPT' || (this.isFromUser && super.isHidden)
  }
  override get isHidden() {
    return this.isChapterStart || super.isHidden
  }
}
