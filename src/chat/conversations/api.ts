import { type ChatMessage, Conversation, WorldBookConversation } from '../../records/chat'
import { apiDelete, apiGet, apiPath } from '../../service/api/ApiService'
import type { PageData } from '../../service/api/envelope'
import { noData, pageOf } from '../../service/api/envelope'
import { everyPage } from '../../service/api/lists'
import type { ApiResult } from '../../service/api/result'
import { sendOnce } from '../../service/api/sendOnce'
import { deleteMessages } from '../messages/deletions'

/**
 * The back end does not say whether there is another page. If this one is full, there may be. That is told from the reply as it
 * came: what the user has just deleted is left out of it later.
 */
function fetchFullPages<T>(path: string, read: (data: unknown) => PageData<T>, pageNum: number, pageSize: number) {
  const readFull = (data: unknown): PageData<T> => {
    const page = read(data)
    return { ...page, hasNextPage: page.list.length >= pageSize }
  }
  return apiGet(path, readFull, { pageNum: String(pageNum), pageSize: String(pageSize) })
}
const conversations = pageOf(Conversation)
const worldBookConversations = pageOf(WorldBookConversation)

/** Pinned ones first. */
export const fetchConversationPage = (pageNum: number) => fetchFullPages('/v1/chat/conversation/page', conversations, pageNum, 20)
export const fetchWorldBookConversationPage = (pageNum: number) =>
  fetchFullPages('/v1/chat/world/conversation/page', worldBookConversations, pageNum, 10)

async function everyConversation(): Promise<ApiResult<readonly (Conversation | WorldBookConversation)[]>> {
  const [characters, worlds] = await Promise.all([everyPage(fetchConversationPage), everyPage(fetchWorldBookConversationPage)])
  if (characters.error) return characters
  return worlds.error ? worlds : { data: [...characters.data, ...worlds.data] }
}
export function sendConversationDelete({ id, lastMessage }: { id?: string; lastMessage?: ChatMessage }) {
  const send = () => apiDelete(apiPath`/v1/chat/conversation/${id}`, noData)
  return lastMessage ? deleteMessages(lastMessage.roleId, lastMessage, send) : send()
}
/** Pins a conversation, or unpins it if it is pinned. */
export const sendConversationPinToggle = ({ id, top = false }: { id?: string; top?: boolean }) =>
  sendOnce({
    kind: 'pin',
    says: { id, top },
    send: () => apiGet(apiPath`/v1/chat/top/${id}`, noData, undefined, { change: { of: `pin ${id}`, sets: { top: !top } } }),
    look: everyConversation,
    isResult: (other) => other.id === id && (other.top ?? false) !== top,
  })
