import { ChatMessage } from '../records/chat'
import { apiDelete, apiGet, apiPath, apiPut } from '../service/api/ApiService'
import { listOfRecords, noData } from '../service/api/envelope'

const messages = listOfRecords(ChatMessage)

/** How many messages a full page of the history holds. */
export const historyPageSize = 10

/** Messages older than the given time, or the newest ones; oldest first. */
export const fetchChatContext = (roleId: string, lastChatTime?: string) =>
  apiGet('/v1/chat/context/list', messages, {
    roleId,
    limitNum: String(historyPageSize),
    lastChatTime,
  })
/** All messages after the given time, oldest first. */
export const fetchChatContextAfter = (roleId: string, lastChatTime: string) =>
  apiGet('/v1/chat/context/list/asc', messages, { roleId, lastChatTime })

type SavedMessage = Pick<ChatMessage, 'id' | 'conversationId'>

/** Takes back a message of the user with all that followed it; after a reply, only what followed. */
export const rewindChat = ({ id, conversationId }: SavedMessage) => apiDelete('/v1/chat/record', noData, { id, conversationId })
export const deleteLastReply = ({ id, conversationId }: SavedMessage) => apiDelete('/v1/chat', noData, { id, conversationId })
export const rewriteMessage = ({ id, conversationId }: SavedMessage, content: string) =>
  apiPut('/v1/chat/record', noData, { id, conversationId, content })
export const resetConversation = (roleId: string | undefined, keepsMemory: boolean) =>
  apiDelete(apiPath`/v1/chat/role/conversation/${roleId}/${keepsMemory ? 'YES' : 'NO'}`, noData)
