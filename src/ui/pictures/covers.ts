import { isNotBlank } from '../../kit/text'
import { type DreamImage, type DreamRecord, isNsfwCovered } from '../../records/imageJobs'
import { readToken } from '../../service/storedToken'
import { rememberUnlockedAlbumId, rememberUnlockedImageId, unlockedContent } from '../../service/unlockedContent'

// Whether a picture for adults is still covered. A view that asks while it is drawn follows every reveal, wherever it happens.

export const isDreamCovered = (dream: DreamRecord) => isNsfwCovered(dream, isNotBlank(readToken()), unlockedContent().dreamImageIds)

/** Albums go by the job that drew the picture. */
export const isAlbumCovered = ({ nsfw, jobId }: Pick<DreamImage, 'nsfw' | 'jobId'>) =>
  nsfw === 'YES' && !(isNotBlank(jobId) && unlockedContent().albumIds.includes(jobId))

export { rememberUnlockedAlbumId, rememberUnlockedImageId }
