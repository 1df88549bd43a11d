import { translate } from '../i18n/translate'
import { nav } from '../kit/navigator'
import { FollowStatus, UserRecord } from '../records/user'
import { apiDelete, apiGet, apiPath, apiPost } from '../service/api/ApiService'
import { recordOf } from '../service/api/envelope'
import { postAppEvent } from '../service/events'
import { sendShown, tellChanged, whoIsSeen } from '../service/heldRecords'
import { showToast } from '../ui/feedback/toast'

const changeOf = (userId: string, following: boolean) => ({ change: { of: `follow ${userId}`, sets: { following } } })
/** Both yield the user as they are after the change. */
const sendFollow = (userId: string) => apiPost(apiPath`/v1/follow/${userId}`, recordOf(UserRecord), undefined, changeOf(userId, true))
const unfollowUser = (userId: string) => apiDelete(apiPath`/v1/follow/${userId}`, recordOf(UserRecord), undefined, changeOf(userId, false))
export const fetchFollowStatus = (userId: string | undefined) => apiGet(apiPath`/v1/follow/follow/${userId}/status`, recordOf(FollowStatus))

/** Takes the user's record, or only the id. */
export const openOtherProfile = (user: UserRecord | string) => nav.openRoute('/other-profile', user)

/**
 * Follows or unfollows somebody. The change is shown everywhere at once, and undone if the back end refuses it. Returns whether
 * it has worked, which the user is told.
 */
export async function setUserFollowed(user: UserRecord, following: boolean): Promise<boolean> {
  const { id } = user
  const seen = whoIsSeen()
  const reply = id && (await sendShown(user, { following }, () => (following ? sendFollow(id) : unfollowUser(id))))
  if (!reply) return false
  const { error, data } = reply
  showToast(error ? error.message : translate(following ? 'followed_success' : 'cancel_followed_success'))
  if (error) return false
  tellChanged(data)
  postAppEvent('followOperations', { seen })
  return true
}
