import { DreamImage, type ImageJobOutput } from '../../records/imageJobs'
import { yesOrNo } from '../../records/record'
import { apiDelete, apiGet, apiPost } from '../../service/api/ApiService'
import { noData, pageOf, recordOf } from '../../service/api/envelope'
import { everyPage, pageList } from '../../service/api/lists'
import { isAmong, removeOnce } from '../../service/api/removeOnce'
import { mapData } from '../../service/api/result'
import { sendOnce } from '../../service/api/sendOnce'
import { tellRead } from '../../service/heldRecords'
import { sessionService } from '../../session/SessionService'

const pageSize = '10'
/** The user's pictures, newest first; with `ofCharacters` only those that show a character. */
export const fetchAlbumPage = (pageNum: number, { ofCharacters = false } = {}) =>
  apiGet('/v1/album/page', pageOf(DreamImage), { pageNum, pageSize, dream: ofCharacters })
/** Reads a picture again. All views of it are then updated. */
export const readAlbumAgain = ({ id }: DreamImage) =>
  mapData(everyPage(fetchAlbumPage), (pictures) => {
    const now = pictures.find((picture) => picture.id === id)
    if (now) tellRead(now)
    return now
  })
/** Pictures that were drawn and never saved. */
export const fetchTempAlbumPage = (pageNum: number) => apiGet('/v1/tmp/album/page', pageOf(DreamImage), { pageNum, pageSize })

/** A picture and what it was drawn from. */
export type DrawnPicture = Partial<
  Pick<
    ImageJobOutput,
    'imageUrl' | 'jobId' | 'prompt' | 'negativePrompt' | 'nsfw' | 'paintStyleId' | 'seed' | 'imageDescription' | 'seedImageId'
  >
>

/** For a picture of a character with the character's id. Fails with 1034 when the album is full. */
export function saveAlbum(picture: DrawnPicture, roleId?: string) {
  const { imageUrl = null, jobId = null, prompt, negativePrompt, nsfw, paintStyleId, seed, imageDescription, seedImageId } = picture
  const body = {
    imageUrl,
    jobId,
    tmpJobId: jobId,
    prompt,
    negativePrompt,
    nsfw: nsfw === undefined ? undefined : yesOrNo(nsfw),
    paintStyleId,
    seed,
    imageDescription,
    userId: sessionService.currentUser?.id,
    seedImageId,
    roleId: roleId || undefined,
  }
  return sendOnce({
    kind: 'album picture',
    says: { jobId, imageUrl },
    send: () => apiPost('/v1/album/save', recordOf(DreamImage), body),
    look: () => pageList(fetchAlbumPage(1)),
    isResult: (kept) => (jobId ? kept.jobId === jobId : kept.imageUrl === imageUrl),
  })
}
export const deleteAlbums = (ids: readonly string[]) =>
  removeOnce(
    () => apiDelete('/v1/album/batch', noData, { ids: ids.join(',') }),
    () => isAmong(everyPage(fetchAlbumPage), ...ids),
  )
