import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { randomAlphanumeric } from '../../kit/text'
import { askForPhoto, isPhotoRefused, type PhotoSource } from '../../phone/camera'
import { openPhoneSettings } from '../../phone/nativeSettings'
import { drawPicture, keepPicture } from '../../phone/pictures'
import { barePhoto } from '../../phone/pictureTools'
import { uploadFile } from '../../service/api/uploadFile'
import { whileLoading } from '../feedback/loadingOverlay'
import { showToast } from '../feedback/toast'
import { showConfirmDialog } from '../overlays/confirmDialog'
import { showOptionSheet } from '../overlays/optionSheet'
import { pictureBytes } from './pictureCache'

// Photos are passed on in memory, so there are no copies to delete and the user's own photo is never changed.

const photoSources: readonly PhotoSource[] = ['camera', 'album']
const photoSourceLabel = (source: PhotoSource) => translate(source === 'camera' ? 'photo_source_camera' : 'photo_source_gallery')

/** Contains neither a photo nor an error if the user cancelled. */
interface PhotoPickResult {
  file?: Blob
  error?: unknown
}

/** Says why there is no photo. */
export function showPhotoProblem(error: unknown) {
  if (!isPhotoRefused(error)) return showToast(translate('photo_unusable_notice'))
  void showConfirmDialog({
    title: translate('tips_title'),
    content: translate('photo_authority_notice'),
    confirmLabel: translate('authority_go_setting'),
    onConfirm: () => void openPhoneSettings().catch(() => {}),
  })
}

/** The user chooses a square of the photo. Rejects when it is no picture. */
async function cropAndCompressPhoto(photo: Blob): Promise<Blob | undefined> {
  ;(await createImageBitmap(photo)).close()
  const { openPhotoCropper } = await import('./PhotoCropper')
  return openPhotoCropper(photo)
}

export async function pickPhoto(source: PhotoSource, { crop = false } = {}): Promise<PhotoPickResult> {
  const { top: page } = nav
  try {
    const photo = await askForPhoto(source)
    // The page may have closed while the user was looking for a photo, for instance because the session has ended.
    if (page && !nav.openRoutes.includes(page)) return {}
    return { file: photo && (await (crop ? cropAndCompressPhoto : barePhoto)(photo)) }
  } catch (error) {
    return { error }
  }
}

/** Uploads a photo and returns its address. It is shown from there without being downloaded. */
export async function uploadPhotoFile(file: Blob) {
  const reply = await uploadFile(file, `${randomAlphanumeric(16)}.png`)
  if (reply.data) await keepPicture(reply.data, file)
  return reply
}

/** The same with the loading overlay. The user is told of a failure. */
async function uploadPhotoWithNotice(file: Blob): Promise<string | undefined> {
  const { data, error } = await whileLoading(uploadPhotoFile(file))
  if (error) showToast(error.message)
  return data
}

/** Camera or album, then a square of the photo: the way to every avatar. */
export async function choosePhoto(): Promise<Blob | undefined> {
  const source = await showOptionSheet(photoSources, photoSourceLabel)
  if (!source) return
  const { file, error } = await pickPhoto(source, { crop: true })
  if (error) showPhotoProblem(error)
  return file
}
/** The address of a newly chosen avatar; none when the user cancelled or something failed, which they have been told. */
export async function chooseAndUploadPhoto(): Promise<string | undefined> {
  const photo = await choosePhoto()
  return photo && uploadPhotoWithNotice(photo)
}

/** The square at the top left of a picture of the back end, for forms that start from an avatar. */
export async function avatarSquareFile(url: string): Promise<Blob | undefined> {
  try {
    return await drawPicture(url, { kind: 'topLeftSquare' })
  } catch (error) {
    console.error('No square of the avatar:', error)
  }
}
/** Lets the user select another part of the picture as the avatar. Returns nothing if there is no picture, or if they cancel. */
export async function recropCharacterAvatar(url: string | undefined): Promise<Blob | undefined> {
  return url ? cropAndCompressPhoto(await pictureBytes(url)) : undefined
}
