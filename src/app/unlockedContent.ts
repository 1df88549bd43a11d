import { isNotBlank } from '../kit/text'
import { readUnlockedAlbumIds, readUnlockedDreamImageIds, saveUnlockedAlbumIds, saveUnlockedDreamImageIds } from './storedValues'

/** The covered pictures that the signed-in user has revealed. The stored lists are always written whole from here. */
class UnlockedContentStore {
  readonly dreamImageIds = [...(readUnlockedDreamImageIds() ?? [])]
  readonly albumIds = [...(readUnlockedAlbumIds() ?? [])]
}
let store: UnlockedContentStore | undefined
// Made on first use, when the stored values have been read.
const unlocked = () => (store ??= new UnlockedContentStore())

export const isDreamImageUnlocked = (id: string | undefined) => isNotBlank(id) && unlocked().dreamImageIds.includes(id)
/** An album picture goes by the id of the job that drew it. */
export const isAlbumUnlocked = (jobId: string | undefined) => isNotBlank(jobId) && unlocked().albumIds.includes(jobId)

export function rememberUnlockedImageId({ id }: { id?: string }) {
  if (!isNotBlank(id)) return
  unlocked().dreamImageIds.push(id)
  saveUnlockedDreamImageIds(unlocked().dreamImageIds)
}
export function rememberUnlockedAlbumId({ jobId }: { jobId?: string }) {
  if (!isNotBlank(jobId)) return
  unlocked().albumIds.push(jobId)
  saveUnlockedAlbumIds(unlocked().albumIds)
}

/** At logout: what one user revealed is covered again for the next. */
export function clearUnlockedContent() {
  unlocked().dreamImageIds.length = 0
  unlocked().albumIds.length = 0
  saveUnlockedDreamImageIds([])
  saveUnlockedAlbumIds([])
}
