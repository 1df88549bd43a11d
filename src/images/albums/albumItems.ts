import { guardForbidden } from '../../creations/own/forbiddenContent'
import { translate } from '../../i18n/translate'
import type { JsonMap } from '../../kit/json'
import { nav } from '../../kit/navigator'
import { CharacterSex } from '../../records/enums'
import type { DreamImage } from '../../records/imageJobs'
import { postAppEvent } from '../../service/events'
import { sessionService } from '../../session/SessionService'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import type { AlbumListItem, AlbumSelectionState } from '../../ui/pictures/AlbumImageCard'
import { drawingRequest } from '../drawing/drawingRequest'
import type { DrawingResult } from '../openers'
import { deleteAlbums, readAlbumAgain } from './api'
import { showAlbumFullNotice } from './saveToAlbum'

// What every list of the user's album does.

/** How many pictures the user may keep. */
export const albumLimit = () => sessionService.currentUser?.albumLimit ?? 30

/** The key also depends on the list, because the same picture can be in several lists. */
export const albumItem = (
  list: 'album_list' | 'creation_center',
  album: DreamImage,
  selectionState: AlbumSelectionState = 'normal',
): AlbumListItem => ({ album, itemKey: `${list}_${album.jobId ?? album.id}`, selectionState })

const albumRequest = (drawing: DrawingResult): JsonMap => ({
  ...drawingRequest(drawing),
  // For the album, only the user's own words are sent.
  ...(drawing.advancedMode && { prompt: drawing.userPrompt ?? '' }),
  aiSex: drawing.gender && CharacterSex[drawing.gender],
})
/** Lets the user describe a new picture and has it drawn, unless the album is full. `count` is the number of its pictures. */
export async function createAlbumImage(count: number) {
  if (count >= albumLimit()) return showAlbumFullNotice()
  let drawing: DrawingResult | undefined
  // If the picture was not drawn, the user returns to the description.
  do drawing = await nav.openRoute('/custom-album-drawing', drawing)
  while (drawing && (await nav.openRoute('/album-creating', albumRequest(drawing))))
}

/** Deletes pictures and updates all lists. Returns false if that has failed, which the user was told. */
async function removeAlbums(albums: readonly DreamImage[]): Promise<boolean> {
  const albumIds = albums.flatMap(({ id }) => id || [])
  if (!albumIds.length) return false
  const { error } = await whileLoading(deleteAlbums(albumIds))
  if (error) showToast(error.message)
  else postAppEvent('albumHasBeDeleted', { albumIds })
  return !error
}

/** Asks before deleting. Returns whether the pictures were deleted. */
export async function confirmAlbumRemoval(albums: readonly DreamImage[]): Promise<boolean> {
  const answer = await showConfirmDialog({
    title: translate('creation_center_album_delete_title'),
    content: translate('creation_center_album_delete_content'),
    confirmLabel: translate('delete'),
  })
  if (answer !== 'confirm' || !(await removeAlbums(albums))) return false
  showToast(translate('success'))
  return true
}

/** For a picture that was disabled by the service: the user can only delete it. */
export const removeForbiddenAlbum = ({ album }: AlbumListItem) =>
  guardForbidden(
    album,
    () => removeAlbums([album]),
    () => readAlbumAgain(album),
  )
export const openAlbumDetail = (item: AlbumListItem) => nav.openRoute('/album-detail', item)
