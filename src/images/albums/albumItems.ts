import { guardForbiddenContent } from '../../creations/own/forbiddenContent'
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
import { deleteAlbums } from './api'
import { showAlbumFullNotice } from './saveToAlbum'

// What every list of the user's album does.

/** How many pictures the user may keep. */
export const albumLimit = () => sessionService.currentUser?.albumLimit ?? 30

/** The same picture has another key in each list. */
export const albumItem = (
  list: 'album_list' | 'creation_center',
  album: DreamImage,
  selectionState: AlbumSelectionState = 'normal',
): AlbumListItem => ({ album, itemKey: `${list}_${album.jobId ?? album.id}`, selectionState })

const albumRequest = (drawing: DrawingResult): JsonMap => ({
  ...drawingRequest(drawing),
  // The album draws from the user's own words alone.
  ...(drawing.advancedMode && { prompt: drawing.userPrompt ?? '' }),
  aiSex: drawing.gender && CharacterSex[drawing.gender],
})
/** The user describes a new picture and has it drawn, unless the album, which holds `count`, is full. */
export async function createAlbumImage(count: number) {
  if (count >= albumLimit()) return showAlbumFullNotice()
  let drawing: DrawingResult | undefined
  // Whoever gets no picture finds the description again.
  do drawing = await nav.openRoute('/custom-album-drawing', drawing)
  while (drawing && (await nav.openRoute('/album-creating', albumRequest(drawing))))
}

/** True once they are gone, of which every open list is told; otherwise the user knows why not. */
async function removeAlbums(albums: readonly DreamImage[]): Promise<boolean> {
  const albumIds = albums.flatMap(({ id }) => id || [])
  if (!albumIds.length) return false
  const { error } = await whileLoading(deleteAlbums(albumIds))
  if (error) showToast(error.message)
  else postAppEvent('albumHasBeDeleted', { albumIds })
  return !error
}

/** Asks first. True once they are gone. */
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

/** For a picture that the service has taken down: all that is left to do is to delete it. */
export const removeForbiddenAlbum = ({ album }: AlbumListItem) => guardForbiddenContent(album, () => removeAlbums([album]))
export const openAlbumDetail = (item: AlbumListItem) => nav.openRoute('/album-detail', item)
