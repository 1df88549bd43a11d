import { type ApiResult, unknownError } from '../../app/api/result'
import { sessionService } from '../../app/SessionService'
import { translate } from '../../i18n/translate'
import type { UserRecord } from '../../records/user'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { choosePhoto, uploadPhotoFile } from '../../ui/images/photoInput'
import { updateUserProfile } from './api'

async function storeAvatar(photo: Blob): Promise<ApiResult<UserRecord>> {
  const { data: avatar, error = unknownError } = await uploadPhotoFile(photo)
  return avatar ? updateUserProfile({ avatar }) : { error }
}
/** The user takes or chooses a photo of themselves. Whatever fails, the former one stays. */
export async function changeProfileAvatar() {
  const photo = await choosePhoto()
  if (!photo) return
  const { data: user, error } = await whileLoading(storeAvatar(photo))
  if (error) return showToast(error.message || translate('unknown_error'))
  sessionService.setCurrentUser(user)
  showToast(translate('save_success'))
}
