import { observableRef } from 'mobx'
import { isNotBlank } from '../kit/text'
import { readUnlockedAlbumIds, readUnlockedDreamImageIds, saveUnlockedAlbumIds, saveUnlockedDreamImageIds } from './storedValues'

/** The covered pictures that the signed-in user has revealed. The stored lists are always written whole from here. */
class UnlockedContentStore {
  @observableRef accessor dreamImageIds: readonly string[] = readUnlockedDreamImageIds() ?? []
  /** An album picture goes by the id of the job that drew it. */
  @observableRef accessor albumIds: readonly string[] = readUnlockedAlbumIds() ?? []
  /** Pictures without such an id. These are not stored, so the next run of the app covers them again. */
  @observableRef accessor unnamed: readonly object[] = []
}
let store: UnlockedContentStore | undefined
/** Created on first use, because stored values cannot be read before that. */
export function unlockedContent(): UnlockedContentStore {
  store ??= new UnlockedContentStore()
  return store
}

const setDreamImageIds = (ids: readonly string[]) => saveUnlockedDreamImageIds([...(unlockedContent().dreamImageIds = ids)])
const setAlbumIds = (ids: readonly string[]) => saveUnlockedAlbumIds([...(unlockedContent().albumIds = ids)])

function rememberUnnamed(picture: object) {
  const store = unlockedContent()
  store.unnamed = [...store.unnamed, picture]
}
export function rememberUnlockedImageId(dream: { id?: string }) {
  if (isNotBlank(dream.id)) setDreamImageIds([...unlockedContent().dreamImageIds, dream.id])
  else rememberUnnamed(dream)
}
export function rememberUnlockedAlbumId(album: { jobId?: string }) {
  if (isNotBlank(album.jobId)) setAlbumIds([...unlockedContent().albumIds, album.jobId])
  else rememberUnnamed(album)
}

/** At logout: what one user revealed is covered again for the next. */
export function clearUnlockedContent() {
  setDreamImageIds([])
  setAlbumIds([])
  unlockedContent().unnamed = []
}
