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
    this.setCharacter(this.shown)
    if (this.shown.aiName === undefined) void this.completeCharacter()
  }
  private async completeCharacter() {
    const reply = await fetchCharacter(this.shown.id)
    if (reply.data) this.shown.mergeFrom(reply.data)
  }
}
