import { type TextKey, translate } from '../i18n/translate'
import type { UserRecord } from '../records/user'
import { type ApiResult, connectError } from '../service/api/result'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { showToast } from '../ui/feedback/toast'
import { type ProfileChanges, updateUserProfile } from './api'
import { sessionService } from './SessionService'

/** For the forms in which users change something of themselves. */
export async function readUser(): Promise<ApiResult<UserRecord>> {
  const data = await sessionService.refreshCurrentUser()
  return data ? { data } : { error: connectError }
}
/** Shows the saved user everywhere and tells the user how it went. Returns whether it was saved. */
export async function takeSavedProfile(
  request: Promise<ApiResult<UserRecord | undefined>>,
  notice: TextKey = 'save_success',
): Promise<boolean> {
  const { error } = await whileLoading(sessionService.takeSavedUser(request))
  showToast(error ? error.message : translate(notice))
  return !error
}
export const saveProfile = (changes: ProfileChanges, notice?: TextKey) => takeSavedProfile(updateUserProfile(changes), notice)
