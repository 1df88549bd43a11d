import { observableRef } from 'mobx'
import { isNotBlank } from '../kit/text'
import { readUnlockedAlbumIds, readUnlockedDreamImageIds, saveUnlockedAlbumIds, saveUnlockedDreamImageIds } from './storedValues'

/** The covered pictures that the signed-in user has revealed. The stored lists are always written whole from here. */
class UnlockedContentStore {
  @observableRef accessor dreamImageIds: readonly string[] = readUnlockedDreamImageIds() ?? []
  /** An album picture goes by the id of the job that drew it. */
  @observableRef accessor albumIds: readonly string[] = readUnlockedAlbumIds() ?? []
}
let store: UnlockedContentStore | undefined
/** Made on first use, when the stored values have been read. */
export function unlockedContent(): UnlockedContentStore {
  store ??= new UnlockedContentStore()
  return store
}

const setDreamImageIds = (ids: readonly string[]) => saveUnlockedDreamImageIds([...(unlockedContent().dreamImageIds = ids)])
const setAlbumIds = (ids: readonly string[]) => saveUnlockedAlbumIds([...(unlockedContent().albumIds = ids)])

export function rememberUnlockedImageId({ id }: { id?: string }) {
  if (isNotBlank(id)) setDreamImageIds([...unlockedContent().dreamImageIds, id])
}
export function rememberUnlockedAlbumId({ jobId }: { jobId?: string }) {
  if (isNotBlank(jobId)) setAlbumIds([...unlockedContent().albumIds, jobId])
}

/** At logout: what one user revealed is covered again for the next. */
export function clearUnlockedContent() {
  setDreamImageIds([])
  setAlbumIds([])
}
