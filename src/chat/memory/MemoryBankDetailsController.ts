import { observable, observableRef } from 'mobx'
import { fetchCharacter } from '../../creations/api'
import { Controller } from '../../kit/controller'
import { isNotBlank } from '../../kit/text'
import type { MemoryBank } from '../../records/chat'
import { holdRecords, tellNewest } from '../../service/heldRecords'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { openCharacterChat } from '../openers'
import { fetchMemoryScroll } from './api'

/** One memory scroll, as it is now. */
export class MemoryBankDetailsController extends Controller {
  @observableRef accessor scroll: MemoryBank | undefined
  @observable accessor hasFailed = false
  private readonly id: string | undefined

  constructor(opened: MemoryBank | string) {
    super()
    if (typeof opened !== 'string') this.scroll = opened
    this.id = typeof opened === 'string' ? opened : opened.id
  }
  override onInit() {
    holdRecords(this, { held: () => this.scroll, reread: this.reload })
  }
  override onReady() {
    void this.reload()
  }
  reload = async () => {
    const { id } = this
    this.hasFailed = !isNotBlank(id) && !this.scroll
    if (!isNotBlank(id)) return
    const reply = await fetchMemoryScroll(id)
    if (this.closed) return
    if (reply.error) {
      // Only if there is nothing to show: what the list knew is still there.
      this.hasFailed = !this.scroll
      return showToast(reply.error.message)
    }
    this.scroll = reply.data
    tellNewest(reply.data)
  }
  openChat = async () => {
    const character = this.scroll?.aiRole
    if (!character?.id) return
    const reply = await whileLoading(fetchCharacter(character.id))
    if (reply.error) showToast(reply.error.message)
    else await openCharacterChat(reply.data ?? character)
  }
}
