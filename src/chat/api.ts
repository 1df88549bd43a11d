import { apiDelete, apiGet, apiPath, apiPost, apiPut } from '../app/api/ApiService'
import { listOfRecords, noData, optionalRecordOf, recordOf, textData } from '../app/api/envelope'
import { CharacterRecord } from '../records/character'
import { ChatMessage, MessageImage } from '../records/chat'

export const fetchCharacter = (id: string | undefined) => apiGet(apiPath`/v1/ai/role/${id}`, optionalRecordOf(CharacterRecord))

const messages = listOfRecords(ChatMessage)

/** How many messages a full page of the history holds. */
export const historyPageSize = 10

/** Messages older than the given time, or the newest ones; oldest first. */
export const fetchChatContext = (roleId: string, lastChatTime?: string) =>
  apiGet('/v1/chat/context/list', messages, {
    roleId,
    limitNum: String(historyPageSize),
    ...(lastChatTime && { lastChatTime }),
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

/** Into the language that the painter understands. */
export function translateText(text: string) {
  const form = new FormData()
  form.set('text', text)
  return apiPost('/v1/translate', textData, form)
}

interface IllustrationRequest {
  chapterId: string
  roleId: string
  /** The play message to illustrate. */
  recordId: string
  content: string
}
/** Fails with 1034 when the message has all the illustrations it may have, and with 1030 when photo paper is short. */
export const requestChatIllustration = ({ chapterId, roleId, recordId, content }: IllustrationRequest) =>
  apiPost('/v1/chat/illustration', recordOf(MessageImage), { chapterId, roleId, recordId, content })
export const deleteChatIllustration = (imageId: string | undefined) => apiDelete(apiPath`/v1/chat/illustration/${imageId}`, noData)
