import type { TextKey } from '../../i18n/translate'
import { translate } from '../../i18n/translate'
import type { ChatMessage } from '../../records/chat'
import type { ConversationMenuAction } from '../../records/enums'
import { everyPage } from '../../service/api/lists'
import { sendAsSeen } from '../../service/api/sendAsSeen'
import { type HeldRecord, tellGone } from '../../service/heldRecords'
import { socketService } from '../../session/SocketService'
import type { SocketEventIn } from '../../session/socketEvents'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { PagedListController } from '../../ui/lists/PagedListController'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { sendConversationDelete, sendConversationPinToggle } from './api'

export interface Listed extends HeldRecord {
  top?: boolean
  lastMessage?: ChatMessage
  updateTime?: string
}

/** Or its answer, if it was shown before the back end had it, or an earlier one, if the read does not know of it yet. */
const isSeen = (now: ChatMessage | undefined, shown: ChatMessage | undefined) =>
  now?.id === shown?.id ||
  (!!now?.identical && now.identical === shown?.identical) ||
  (!!shown?.id && (now?.chatTime ?? '') < (shown.chatTime ?? ''))

/** A list of conversations that is updated when something is said elsewhere. */
export abstract class ConversationsController<C extends Listed> extends PagedListController<C> {
  protected abstract readonly deleteQuestion: TextKey

  abstract openConversation(conversation: C): Promise<void>

  override appear() {
    if (!this.loaded || this.status === 'STATUS_ERROR') void this.refreshFirstPage()
    return super.appear()
  }
  protected refreshAfter(events: readonly SocketEventIn[]) {
    for (const event of events) this.own(socketService.replies.listen(event, () => this.refreshSoon()))
  }

  /** The row after which the unpinned ones begin, or -1. */
  get lastPinned() {
    return this.items.findLastIndex(({ top }) => top)
  }
  /** Moves a conversation to its place: pinned ones come first, and of each kind those with the newest message. */
  protected putInOrder(conversation: C) {
    const others = this.items.filter((other) => other !== conversation)
    const isBefore = ({ top, updateTime = '' }: C) => (!top === !conversation.top ? updateTime > (conversation.updateTime ?? '') : top)
    this.items = others.toSpliced(others.findLastIndex(isBefore) + 1, 0, conversation)
    this.confirmLater()
  }

  onMenuAction = (conversation: C, action: ConversationMenuAction) =>
    action === 'delete' ? this.confirmDelete(conversation) : this.togglePin(conversation)

  private async togglePin(conversation: C) {
    const reply = await whileLoading(sendConversationPinToggle(conversation))
    if (reply.error) return showToast(reply.error.message)
    const row = this.items.find(({ id }) => id === conversation.id)
    if (row) this.putInOrder(Object.assign(row, { top: !conversation.top }))
  }
  private async confirmDelete(conversation: C) {
    const answer = await showConfirmDialog({
      title: translate('tips_title'),
      content: translate(this.deleteQuestion),
      confirmLabel: translate('confirm'),
    })
    if (answer === 'confirm') await this.deleteConversation(conversation)
  }
  deleteConversation = async (conversation: C) => {
    const { id, lastMessage } = conversation
    const asSeen = {
      what: `delete ${id}`,
      read: () => everyPage((page) => this.fetchPage(page), id),
      isAsSeen: (rows: readonly C[]) => rows.every((row) => row.id !== id || isSeen(row.lastMessage, lastMessage)),
      show: () => void this.reread(),
    }
    const reply = await whileLoading(
      sendAsSeen(asSeen, (rows) => sendConversationDelete(rows.find((row) => row.id === id) ?? conversation)),
    )
    if (reply.error) return showToast(reply.error.message)
    tellGone(conversation)
    this.onDeleted(conversation)
  }
  protected onDeleted(_conversation: C) {}
}
