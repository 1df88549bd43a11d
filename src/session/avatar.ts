import type { UserRecord } from '../records/user'
import { type ApiResult, unknownError } from '../service/api/result'
import { choosePhoto, uploadPhotoFile } from '../ui/pictures/photoInput'
import { updateUserProfile } from './api'
import { takeSavedProfile } from './saveProfile'

async function storeAvatar(photo: Blob): Promise<ApiResult<UserRecord | undefined>> {
  const { data: avatar, error = unknownError } = await uploadPhotoFile(photo)
  return avatar ? updateUserProfile({ avatar }) : { error }
}
/** Lets the user take or choose a photo as their avatar. If anything fails, the old one stays. */
export async function changeProfileAvatar() {
  const photo = await choosePhoto()
  if (photo) await takeSavedProfile(storeAvatar(photo))
}
