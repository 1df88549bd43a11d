import { timeOf } from '../i18n/dates'
import { formatSecondsTime } from '../kit/text'
import { ChatMessage } from '../records/chat'
import type { RecordClass } from '../records/record'
import { yesOrNo } from '../records/record'
import { apiDelete, apiGet, apiPath, apiPut } from '../service/api/ApiService'
import { type DataReader, noData, readableRecords } from '../service/api/envelope'
import { mapData } from '../service/api/result'

/** How many messages a full page of the history holds. */
export const historyPageSize = 10

/** A part of a conversation, oldest first. */
export interface HistoryPage<M> {
  messages: M[]
  /** The page is full, so there may be more messages beyond it. */
  isFull: boolean
  /** All of its messages could be read. */
  isWhole: boolean
}
export const historyOf = <M extends ChatMessage>(type: RecordClass<M>): DataReader<HistoryPage<M>> => {
  const read = readableRecords(type)
  return (data) => {
    // One without an id could not be told from a new one when the page comes again.
    const messages = read(data).filter(({ id }) => id?.trim())
    const count = Array.isArray(data) ? data.length : Number.NaN
    return { messages, isFull: count >= historyPageSize, isWhole: messages.length === count }
  }
}
const messages = historyOf(ChatMessage)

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

/** Reads a message from the back end. Returns nothing if it does not exist any more. */
export function findMessage<M extends ChatMessage>(type: RecordClass<M>, { id, roleId = '', chatTime = '' }: M) {
  // The time is reduced by a second, because the history leaves out messages from that very second.
  const time = timeOf(chatTime)
  const lastChatTime = time ? formatSecondsTime(new Date(time - 1000)) : undefined
  const limitNum = String(historyPageSize)
  const later = apiGet('/v1/chat/context/list/asc', historyOf(type), { roleId, lastChatTime, limitNum })
  return mapData(later, ({ messages }) => messages.filter((message) => message.id === id))
}

// Whatever deletes messages is sent with `deleteMessages`.

/** Deletes a message of the user and all that followed it. For a reply, only what followed is deleted. */
export const rewindChat = ({ id, conversationId }: ChatMessage) => apiDelete('/v1/chat/record', noData, { id, conversationId })
export const deleteLastReply = ({ id, conversationId }: ChatMessage) => apiDelete('/v1/chat', noData, { id, conversationId })
export const rewriteMessage = ({ id, conversationId }: ChatMessage, content: string) =>
  apiPut('/v1/chat/record', noData, { id, conversationId, content })
export const resetConversation = (roleId: string | undefined, keepsMemory: boolean) =>
  apiDelete(apiPath`/v1/chat/role/conversation/${roleId}/${yesOrNo(keepsMemory)}`, noData)
