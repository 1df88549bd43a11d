import { isNotBlank } from '../../kit/text'
import { type DreamImage, type DreamRecord, isNsfwCovered } from '../../records/imageJobs'
import { readToken } from '../../service/storedToken'
import { rememberUnlockedAlbumId, rememberUnlockedImageId, unlockedContent } from '../../service/unlockedContent'

// Whether a picture for adults is still covered. A view that asks while it is drawn follows every reveal, wherever it happens.

export const isDreamCovered = (dream: DreamRecord) =>
  isNsfwCovered(dream, isNotBlank(readToken()), unlockedContent().dreamImageIds) && !unlockedContent().unnamed.includes(dream)

/** Albums go by the job that drew the picture. */
export function isAlbumCovered(album: DreamImage) {
  const { albumIds, unnamed } = unlockedContent()
  const isUncovered = (other: object) => other === album || (!!album.id && album.isCopyOf(other))
  return !!album.nsfw && !(isNotBlank(album.jobId) ? albumIds.includes(album.jobId) : unnamed.some(isUncovered))
}

export { rememberUnlockedAlbumId, rememberUnlockedImageId }
