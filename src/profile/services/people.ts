import { apiDelete, apiGet, apiPath, apiPost } from '../../app/api/ApiService'
import { noData, recordOf } from '../../app/api/envelope'
import { postAppEvent } from '../../app/events'
import { translate } from '../../i18n/translate'
import { UserRecord } from '../../records/user'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'

/** How the signed-in user sees that person, follow and block included. */
export const fetchUserById = (id: string | undefined) => apiGet(apiPath`/v1/user/${id}`, recordOf(UserRecord))

export function blockUser(toUserId: string) {
  const form = new FormData()
  form.append('toUserId', toUserId)
  return apiPost('/v1/block', noData, form)
}
export const unblockUser = (id: string) => apiDelete(apiPath`/v1/block/${id}`, noData)

/** Blocks somebody, or ends it, and says so. Open lists follow the notice, which carries the person as they were before. */
export async function setUserBlocked(user: UserRecord, blocked: boolean): Promise<boolean> {
  if (!user.id) return false
  const { error } = await whileLoading(blocked ? blockUser(user.id) : unblockUser(user.id))
  if (error) showToast(error.message)
  else {
    showToast(translate(blocked ? 'block_user_success_title' : 'unblock_user_success_title'))
    postAppEvent(blocked ? 'blockOperations' : 'unblockOperations', { userInfo: user })
  }
  return !error
}
