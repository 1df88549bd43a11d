import { findMessage, historyOf, historyPageSize } from '../chat/api'
import { type ChatMessage, MessageImage, RichChatMessage } from '../records/chat'
import type { RecordClass } from '../records/record'
import { WorldBookBackground } from '../records/worldBook'
import { apiDelete, apiGet, apiPath, apiPost } from '../service/api/ApiService'
import { noData, recordOf } from '../service/api/envelope'
import { isAmong, removeOnce } from '../service/api/removeOnce'
import type { ApiResult } from '../service/api/result'
import { drawingTime } from '../wallet/paidDrawing'

/** The messages before the given time, or the newest ones, oldest first. */
export const fetchPlayHistory = <M extends ChatMessage>(type: RecordClass<M>, worldBookId: string, lastChatTime?: string) =>
  apiGet('/v1/chat/context/world/list', historyOf(type), {
    worldBookId,
    limitNum: String(historyPageSize),
    lastChatTime,
  })
/** All messages after the given time, oldest first. */
export const fetchPlayedAfter = <M extends ChatMessage>(type: RecordClass<M>, roleId: string, lastChatTime: string) =>
  apiGet('/v1/chat/context/list/asc', historyOf(type), { roleId, lastChatTime })

/** A page of the messages after the given time, or of the first ones, oldest first. */
export const fetchPlayedFrom = <M extends ChatMessage>(type: RecordClass<M>, roleId: string, lastChatTime?: string) =>
  apiGet('/v1/chat/context/list/asc', historyOf(type), {
    roleId,
    limitNum: String(historyPageSize),
    lastChatTime,
  })

/** Deletes the conversation, so that the adventure begins again. */
export const deleteWorldConversation = (worldBookId: string | undefined) =>
  apiDelete(apiPath`/v1/world/conversation/${worldBookId}`, noData)

interface ChapterStart {
  /** The id of the message with which the chapter began. */
  id: string
  conversationId: string
  playerCardId: string
}
export const resetChapter = (start: ChapterStart) => apiDelete('/v1/chat/reset/chapter', noData, { ...start })

const backgroundOf = (roleId: string | undefined, image: string) => ({ change: { of: `background of ${roleId}`, sets: { image } } })
export const setWorldBackground = (roleId: string | undefined, image: string) =>
  apiPost('/v1/world/background', recordOf(WorldBookBackground), { roleId, image }, backgroundOf(roleId, image))
export const deleteWorldBackground = (worldBookId: string | undefined) =>
  apiDelete(apiPath`/v1/world/background/${worldBookId}`, noData, undefined, backgroundOf(worldBookId, ''))

interface IllustrationRequest {
  chapterId: string
  roleId: string
  /** The play message to illustrate. */
  recordId: string
  content: string
}
/** Fails with 1034 when the message has all the illustrations it may have, and with 1030 when photo paper is short. */
export const requestChatIllustration = ({ chapterId, roleId, recordId, content }: IllustrationRequest) =>
  apiPost('/v1/chat/illustration', recordOf(MessageImage), { chapterId, roleId, recordId, content }, { timeout: drawingTime })
/** All illustrations of a message. */
export async function fetchIllustrations(message: RichChatMessage): Promise<ApiResult<readonly MessageImage[]>> {
  const { error, data } = await findMessage(RichChatMessage, message)
  return error ? { error } : { data: data.flatMap(({ images }) => images) }
}
export const deleteChatIllustration = (message: RichChatMessage, imageId: string) =>
  removeOnce(
    () => apiDelete(apiPath`/v1/chat/illustration/${imageId}`, noData),
    () => isAmong(fetchIllustrations(message), imageId),
  )
