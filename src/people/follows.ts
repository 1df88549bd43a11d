import { translate } from '../i18n/translate'
import { nav } from '../kit/navigator'
import { FollowStatus, UserRecord } from '../records/user'
import { apiDelete, apiGet, apiPath, apiPost } from '../service/api/ApiService'
import { recordOf } from '../service/api/envelope'
import { postAppEvent } from '../service/events'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { showToast } from '../ui/feedback/toast'

/** Both yield the user as they are after the change. */
export const sendFollow = (userId: string | undefined) => apiPost(apiPath`/v1/follow/${userId}`, recordOf(UserRecord))
export const unfollowUser = (userId: string | undefined) => apiDelete(apiPath`/v1/follow/${userId}`, recordOf(UserRecord))
export const fetchFollowStatus = (userId: string | undefined) => apiGet(apiPath`/v1/follow/follow/${userId}/status`, recordOf(FollowStatus))

/** Follows and says so. What comes of it, also for open lists, is the caller's part. */
export async function followUser(userId: string | undefined): Promise<boolean> {
  const { error } = await whileLoading(sendFollow(userId))
  showToast(error ? error.message : translate('followed_success'))
  return !error
}

/** Takes the user's record, or only the id. */
export const openOtherProfile = (user: UserRecord | string) => nav.openRoute('/other-profile', user)

const changing = new Set<string>()
/**
 * Follows somebody, or ends it. `show` shows the change at once and yields what takes it back, should the back end refuse.
 * Other open screens take over the person as they are after it.
 */
export async function setUserFollowed(user: UserRecord, followed: boolean, show: () => () => void) {
  const { id } = user
  if (!id || changing.has(id)) return
  changing.add(id)
  const takeBack = show()
  const { error, data } = await (followed ? sendFollow(id) : unfollowUser(id))
  changing.delete(id)
  if (error) {
    takeBack()
    return showToast(error.message)
  }
  showToast(translate(followed ? 'followed_success' : 'cancel_followed_success'))
  // An empty reply says no more than that it is done.
  postAppEvent('userInfoChanged', { userInfo: data.id ? data : user.copy({ following: followed ? 'YES' : 'NO' }) })
  postAppEvent('followOperations')
}
