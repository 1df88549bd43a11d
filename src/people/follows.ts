import { translate } from '../i18n/translate'
import { nav } from '../kit/navigator'
import { FollowStatus, UserRecord } from '../records/user'
import { apiDelete, apiGet, apiPath, apiPost } from '../service/api/ApiService'
import { recordOf } from '../service/api/envelope'
import { postAppEvent } from '../service/events'
import { sendShown, tellRead, whoIsSeen } from '../service/heldRecords'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { showToast } from '../ui/feedback/toast'

/** Both yield the user as they are after the change. */
const sendFollow = (userId: string | undefined) => apiPost(apiPath`/v1/follow/${userId}`, recordOf(UserRecord))
const unfollowUser = (userId: string | undefined) => apiDelete(apiPath`/v1/follow/${userId}`, recordOf(UserRecord))
export const fetchFollowStatus = (userId: string | undefined) => apiGet(apiPath`/v1/follow/follow/${userId}/status`, recordOf(FollowStatus))

/** Follows somebody and tells the user. The caller has to update lists. */
export async function followUser(userId: string | undefined): Promise<boolean> {
  const { error, data } = await whileLoading(sendFollow(userId))
  if (data) tellRead(data)
  showToast(error ? error.message : translate('followed_success'))
  return !error
}

/** Takes the user's record, or only the id. */
export const openOtherProfile = (user: UserRecord | string) => nav.openRoute('/other-profile', user)

/** Follows or unfollows somebody. The change is shown everywhere at once, and undone if the back end refuses it. */
export async function setUserFollowed(user: UserRecord, following: boolean) {
  const { id } = user
  const seen = whoIsSeen()
  const reply = id && (await sendShown(user, { following }, () => (following ? sendFollow(id) : unfollowUser(id))))
  if (!reply) return
  const { error, data } = reply
  if (error) return showToast(error.message)
  showToast(translate(following ? 'followed_success' : 'cancel_followed_success'))
  // An empty reply only means that it worked.
  postAppEvent('userInfoChanged', { userInfo: data.id ? data : user.copy({ following }) })
  postAppEvent('followOperations', { seen })
}
