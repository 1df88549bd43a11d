import { fetchCharacter } from '../../creations/api'
import { guardForbiddenContent } from '../../creations/own/forbiddenContent'
import type { ChatMessage, Conversation } from '../../records/chat'
import { socketService } from '../../session/SocketService'
import { conversationTexts } from '../../session/UnsentTexts'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { changedChats, sentMessages } from '../characterChat/chatChanges'
import { openCharacterChat } from '../openers'
import { fetchConversationPage } from './api'
import { ConversationsController } from './ConversationsController'

/** The user's conversations with characters, each with its last message. */
export class ConversationListController extends ConversationsController<Conversation> {
  protected override readonly deleteQuestion = 'conversation_delete_notice_content'

  protected override fetchPage(pageNumber: number) {
    return fetchConversationPage(pageNumber)
  }
  override onInit() {
    this.own(sentMessages.listen(this.applyMessage))
    this.own(changedChats.listen(this.refreshSoon))
    this.own(
      socketService.replies.listen('message', (messages) => {
        if (messages.map(this.applyMessage).includes(false)) this.refreshSoon()
      }),
    )
  }

  /** Returns false if the list does not have its conversation. */
  applyMessage = (message: ChatMessage) => {
    const conversation = this.items.find(({ role }) => role?.id !== undefined && role.id === message.roleId)
    if (!conversation) return false
    conversation.setLastMessage(message)
    this.putInOrder(conversation)
    return true
  }

  override openConversation = async (conversation: Conversation) => {
    const { role } = conversation
    if (!role || (await guardForbiddenContent(role, () => this.deleteConversation(conversation))) || !role.id) return
    const reply = await whileLoading(fetchCharacter(role.id))
    if (reply.error) return showToast(reply.error.message)
    await openCharacterChat(reply.data ?? role)
  }
  protected override onDeleted({ role }: Conversation) {
    if (role) conversationTexts('message', role.id ?? '').forget()
  }
}
