import { Conversation, WorldBookConversation } from '../../records/chat'
import { apiDelete, apiGet, apiPath } from '../../service/api/ApiService'
import type { PageData } from '../../service/api/envelope'
import { noData, pageOf } from '../../service/api/envelope'
import type { ApiResult } from '../../service/api/result'

/** These lists go on for as long as a page comes back full. */
async function fetchFullPages<T>(
  path: string,
  read: (data: unknown) => PageData<T>,
  pageNum: number,
  pageSize: number,
): Promise<ApiResult<PageData<T>>> {
  const reply = await apiGet(path, read, { pageNum: String(pageNum), pageSize: String(pageSize) })
  return reply.error ? reply : { data: { ...reply.data, hasNextPage: reply.data.list.length >= pageSize } }
}
const conversations = pageOf(Conversation)
const worldBookConversations = pageOf(WorldBookConversation)

/** Pinned ones first. */
export const fetchConversationPage = (pageNum: number) => fetchFullPages('/v1/chat/conversation/page', conversations, pageNum, 20)
export const fetchWorldBookConversationPage = (pageNum: number) =>
  fetchFullPages('/v1/chat/world/conversation/page', worldBookConversations, pageNum, 10)

export const sendConversationDelete = (id: string | undefined) => apiDelete(apiPath`/v1/chat/conversation/${id}`, noData)
/** Pins what is not pinned, and the reverse. */
export const sendConversationPinToggle = (id: string | undefined) => apiGet(apiPath`/v1/chat/top/${id}`, noData)
