import { translate } from '../../i18n/translate'
import type { UserRecord } from '../../records/user'
import { apiDelete, apiPath, apiPost } from '../../service/api/ApiService'
import { noData } from '../../service/api/envelope'
import { repeatIfLost } from '../../service/api/result'
import { postAppEvent } from '../../service/events'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'

const changeOf = (id: string, isBlocked: boolean) => ({ change: { of: `block ${id}`, sets: { isBlocked } } })
function blockUser(toUserId: string) {
  const form = new FormData()
  form.append('toUserId', toUserId)
  return apiPost('/v1/block', noData, form, changeOf(toUserId, true))
}
const unblockUser = (id: string) => apiDelete(apiPath`/v1/block/${id}`, noData, undefined, changeOf(id, false))

/** Blocks or unblocks somebody and tells the user. Open lists are updated by the event, which has the person as they were before. */
export async function setUserBlocked(user: UserRecord, blocked: boolean): Promise<boolean> {
  const { id } = user
  if (!id) return false
  const { error } = await whileLoading(repeatIfLost(() => (blocked ? blockUser(id) : unblockUser(id))))
  if (error) showToast(error.message)
  else {
    showToast(translate(blocked ? 'block_user_success_title' : 'unblock_user_success_title'))
    postAppEvent(blocked ? 'blockOperations' : 'unblockOperations', { userInfo: user })
  }
  return !error
}
