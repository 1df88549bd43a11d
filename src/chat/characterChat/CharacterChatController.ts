import type { CharacterRecord } from '../../records/character'
import { fetchCharacter } from '../api'
import { ChatController } from './ChatController'

/** The chat page: one character, from the page's opening to its end. */
export class CharacterChatController extends ChatController {
  constructor(private readonly shown: CharacterRecord) {
    super()
  }
  override onInit() {
    super.onInit()
    if (this.shown.id && this.shown.aiName === undefined) void this.completeCharacter()
    else this.setCharacter(this.shown)
  }
  /** A link gives no more than the character's id. */
  private async completeCharacter() {
    const reply = await fetchCharacter(this.shown.id)
    if (this.closed) return
    if (reply.data) this.shown.mergeFrom(reply.data)
    this.setCharacter(this.shown)
  }
}
