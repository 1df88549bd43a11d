import { fetchWorldBook } from '../../creations/api'
import { guardForbiddenContent } from '../../creations/own/forbiddenContent'
import { openWorldBookChat } from '../../play/openers'
import type { WorldBookConversation } from '../../records/chat'
import { subscribeAppEvent } from '../../service/events'
import { conversationTexts } from '../../session/UnsentTexts'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { fetchWorldBookConversationPage } from './api'
import { ConversationsController } from './ConversationsController'

/** The world books that the user has played, each with where its story stands. */
export class WorldBookConversationListController extends ConversationsController<WorldBookConversation> {
  protected override readonly deleteQuestion = 'world_book_conversation_delete_notice_content'

  protected override fetchPage(pageNumber: number) {
    return fetchWorldBookConversationPage(pageNumber)
  }
  override onInit() {
    this.refreshAfter(['world_book_message', 'world_book_coc_message'])
    this.own(subscribeAppEvent('worldBookConversationListNeedRefresh', this.refreshSoon))
    this.own(
      subscribeAppEvent('worldBookUpdated', ({ worldBook }) => {
        const own = this.items.find((played) => played.worldBook?.id === worldBook.id)?.worldBook
        if (own !== worldBook) own?.takeSetFieldsOf(worldBook)
      }),
    )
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
