import { fetchWorldBook } from '../../creations/api'
import { guardForbiddenContent } from '../../creations/own/forbiddenContent'
import { openWorldBookChat } from '../../play/openers'
import type { WorldBookConversation } from '../../records/chat'
import { conversationTexts } from '../../session/UnsentTexts'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { fetchWorldBookConversationPage } from './api'
import { ConversationsController } from './ConversationsController'

/** The world books that the user has played, each with where its story stands. */
export class WorldBookConversationListController extends ConversationsController<WorldBookConversation> {
  protected override readonly deleteQuestion = 'world_book_conversation_delete_notice_content'
  override readonly rereadAfter = ['worldBookConversationListNeedRefresh'] as const

  protected override fetchPage(pageNumber: number) {
    return fetchWorldBookConversationPage(pageNumber)
  }
  override onInit() {
    this.refreshAfter(['world_book_message', 'world_book_coc_message'])
  }

  override openConversation = async (conversation: WorldBookConversation) => {
    const { worldBook } = conversation
    if (!worldBook || (await guardForbiddenContent(worldBook, () => this.deleteConversation(conversation)))) return
    const reply = await whileLoading(fetchWorldBook(worldBook.id))
    await openWorldBookChat(reply.data ?? worldBook)
  }
  protected override onDeleted({ worldBook }: WorldBookConversation) {
    for (const event of ['world_book_message', 'world_book_coc_message'] as const) conversationTexts(event, worldBook?.id ?? '').forget()
  }
}
