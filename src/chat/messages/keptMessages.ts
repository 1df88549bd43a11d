import type { ChatMessage } from '../../records/chat'
import type { ApiResult } from '../../service/api/result'
import { type HistoryPage, historyPageSize } from '../api'

const pageOf = <M>(messages: M[]): ApiResult<HistoryPage<M>> => ({
  data: { messages, isFull: messages.length >= historyPageSize, isWhole: true },
})
const copyOf = <M extends ChatMessage>(message: M) => message.copy()

/** For tests: how the back end answers for a conversation that holds these messages, oldest first. */
export const newestOf = <M extends ChatMessage>(messages: readonly M[], before?: string) =>
  pageOf(
    messages
      .filter(({ chatTime = '' }) => !before || chatTime < before)
      .slice(-historyPageSize)
      .map(copyOf),
  )
export const laterOf = <M extends ChatMessage>(messages: readonly M[], after: string) =>
  pageOf(messages.filter(({ chatTime = '' }) => chatTime > after).map(copyOf))
