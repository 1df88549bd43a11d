import { guardForbiddenContent } from '../../creations/own/forbiddenContent'
import { nav } from '../../kit/navigator'
import type { MemoryBank } from '../../records/chat'
import { tellGone } from '../../service/heldRecords'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { PagedListController } from '../../ui/lists/PagedListController'
import { deleteMemoryScroll, fetchMemoryScrollPage } from './api'

/** The user's memory scrolls: what characters and world books remember of their conversations, and for how long. */
export class MemoryManagementController extends PagedListController<MemoryBank> {
  protected override fetchPage(pageNumber: number) {
    return fetchMemoryScrollPage(pageNumber)
  }
  override onInit() {
    void this.loadOnce()
  }

  openScroll = async (scroll: MemoryBank) => {
    if (scroll.aiRole && (await guardForbiddenContent(scroll.aiRole, () => this.deleteScroll(scroll)))) return
    await nav.openRoute('/memory_bank_details', scroll)
  }
  private async deleteScroll(scroll: MemoryBank) {
    const reply = await whileLoading(deleteMemoryScroll(scroll.id))
    if (reply.error) showToast(reply.error.message)
    else tellGone(scroll)
  }
}
