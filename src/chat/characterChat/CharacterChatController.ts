import { observable } from 'mobx'
import { fetchCharacter } from '../../creations/api'
import type { CharacterRecord } from '../../records/character'
import { unknownError } from '../../service/api/result'
import { showToast } from '../../ui/feedback/toast'
import { ChatController } from './ChatController'

/** Controls the chat page, which shows one character for as long as it is open. */
export class CharacterChatController extends ChatController {
  @observable private accessor characterFailed = false

  constructor(private readonly shown: CharacterRecord) {
    super()
  }
  override onInit() {
    super.onInit()
    this.onEvent('socketIOConnected', () => this.characterFailed && void this.startAgain())
    void this.startAgain()
  }

  override get isStarting() {
    return !!this.shown.id && super.isStarting
  }
  override get startFailed() {
    return this.characterFailed || super.startFailed
  }
  override async startAgain() {
    const { shown } = this
    // A link gives no more than the character's id.
    const isComplete = !shown.id || shown.aiName !== undefined || (await this.completeCharacter())
    if (isComplete) this.setCharacter(shown)
  }
  private async completeCharacter(): Promise<boolean> {
    this.characterFailed = false
    const { data, error = unknownError } = await fetchCharacter(this.shown.id)
    if (this.closed) return false
    if (data) this.shown.takeNewer(data)
    else showToast(error.message)
    this.characterFailed = !data
    return !!data
  }
}
