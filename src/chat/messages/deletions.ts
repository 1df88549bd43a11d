import { steadyTime } from '../../kit/clock'
import { parseJson, writeJson } from '../../kit/json'
import { randomAlphanumeric } from '../../kit/text'
import { ChatMessage } from '../../records/chat'
import { ApiService } from '../../service/api/ApiService'
import { isAmong, removeOnce, untilGone } from '../../service/api/removeOnce'
import { type ApiResult, longestWay, longestWork, mayHaveArrived, mayStillWork, readsBehind } from '../../service/api/result'
import { changeSent, forgetSent, keepSent, type SentRequest, sentRequests } from '../../service/api/sentRequests'
import { findMessage } from '../api'

// A request that deletes messages also deletes what is said before the back end gets to it. So if its reply was lost, nothing is
// said in that conversation until it is known what became of the request, even if the app ends meanwhile.

const kind = 'delete messages'
const messageOf = ({ said }: SentRequest) => ChatMessage.fromJson(parseJson(said))
const isThere = (sent: SentRequest) => isAmong(findMessage(ChatMessage, messageOf(sent)), messageOf(sent).id)
const unsettledIn = (partnerId: string | undefined) =>
  sentRequests(ApiService.userId ?? '').filter((sent) => sent.kind === kind && messageOf(sent).roleId === partnerId)

/**
 * Sends a request that deletes this message, and perhaps others. `roleId` is the character or world of their conversation, and
 * `again` as for `removeOnce`.
 */
export async function deleteMessages(
  roleId: string | undefined,
  { id, chatTime }: ChatMessage,
  send: () => Promise<ApiResult<undefined>>,
  again: typeof send | false = false,
): Promise<ApiResult<undefined>> {
  const { userId = '' } = ApiService
  const sent = { id: randomAlphanumeric(8), kind, said: writeJson({ id, roleId, chatTime }), known: [], until: Date.now() + longestWay }
  keepSent(userId, sent)
  let isLost = false
  const sendFirst = async () => {
    const first = await send()
    isLost = !!first.error && mayStillWork(first.error)
    if (isLost) changeSent(userId, Object.assign(sent, { until: Date.now() + longestWork }))
    return first
  }
  const reply = await removeOnce(sendFirst, () => isThere(sent), again)
  // It may still be carried out, even if sending it again was refused.
  if (!reply.error || !isLost || Date.now() >= sent.until) forgetSent(userId, sent)
  return reply
}
/** An earlier request may still delete messages of this conversation. */
export const isBeingDeleted = (partnerId: string | undefined) => unsettledIn(partnerId).length > 0
/** Waits until that is over. False if nobody can tell, as without a connection. */
export async function untilDeleted(partnerId: string | undefined): Promise<boolean> {
  const { userId = '' } = ApiService
  for (const sent of unsettledIn(partnerId)) {
    const end = steadyTime() + Math.min(sent.until - Date.now(), longestWork) + readsBehind
    const { error } = await untilGone(() => isThere(sent), end - longestWork, end)
    if (error && mayHaveArrived(error)) return false
    forgetSent(userId, sent)
  }
  return true
}
