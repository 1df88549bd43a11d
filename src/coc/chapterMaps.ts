import { observable } from 'mobx'
import { translate } from '../i18n/translate'
import { CocChapter } from '../records/cocChapter'
import type { PhotoPaperUseSource } from '../records/enums'
import { apiPath, apiPost } from '../service/api/ApiService'
import { noData, textData } from '../service/api/envelope'
import { refusals } from '../service/api/refusals'
import type { ApiResult } from '../service/api/result'
import { listOf, sendOnce } from '../service/api/sendOnce'
import { postAppEvent } from '../service/events'
import { sessionService } from '../session/SessionService'
import { showToast } from '../ui/feedback/toast'
import { drawingTime, paidDrawing } from '../wallet/paidDrawing'
import { fetchChapter } from './chapters/api'
import { openMapGenerationSheet } from './openers'

// Maps of chapters are drawn for their author, and unlocked for a player, for photo paper. Either may outlive its screen.

const inWork = observable.set<string>()
/** The chapter's map is being drawn or unlocked. */
export const isMapInWork = ({ id }: CocChapter) => inWork.has(id)
export const isAnyMapInWork = () => inWork.size > 0

/** By user and chapter: a copy of the chapter that was loaded before does not know it yet. */
const unlocked = observable.set<string>()
const ownKey = ({ id }: CocChapter) => `${sessionService.currentUser?.id} ${id}`
export const isMapUnlocked = (chapter: CocChapter) => !!chapter.unlockMap || unlocked.has(ownKey(chapter))

interface Work<T> {
  chapter: CocChapter
  source: PhotoPaperUseSource
  request: () => Promise<ApiResult<T>>
  /** Called in the same step in which the work ends. */
  onDone: (data: T) => void
}
/** True once it is done. While there is too little paper, `screen` offers it again as long as it is open. */
async function payFor<T>(work: Work<T>, screen: { readonly closed: boolean }): Promise<boolean> {
  const { chapter, source, request, onDone } = work
  if (isMapInWork(chapter) || !(await openMapGenerationSheet(source)) || isMapInWork(chapter)) return false
  inWork.add(chapter.id)
  const { error, data } = await request()
  inWork.delete(chapter.id)
  if (!error) onDone(data)
  void sessionService.refreshCurrentUser()
  if (!error) return true
  const isShort = error.code === refusals.paperShort
  showToast(isShort ? translate('photo_paper_supplement_title') : error.message)
  return isShort && !screen.closed && payFor(work, screen)
}

export function unlockChapterMap(chapter: CocChapter, screen: { readonly closed: boolean }) {
  const key = ownKey(chapter)
  const request = () =>
    sendOnce({
      kind: 'map unlocked',
      says: { id: chapter.id },
      send: () => apiPost(apiPath`/v1/coc/chapter/unlock-map/${chapter.id}`, noData),
      look: () => listOf(fetchChapter(chapter.id)),
      isIt: ({ unlockMap }) => !!unlockMap,
    })
  return payFor({ chapter, source: 'FROM_PLAY_FOR_MAP', request, onDone: () => unlocked.add(key) }, screen)
}
/** Every list that shows the chapter is told of its new map. */
export function drawChapterMap(chapter: CocChapter, screen: { readonly closed: boolean }) {
  const { mapImage: former = '' } = chapter
  const request = async () => {
    const { error, data } = await sendOnce({
      kind: 'map drawn',
      says: { id: chapter.id, former },
      send: () => apiPost(apiPath`/v1/coc/chapter/map/by-id/${chapter.id}`, textData, undefined, { timeout: drawingTime }),
      look: () => listOf(fetchChapter(chapter.id)),
      isIt: ({ mapImage }) => !!mapImage && mapImage !== former,
      drawing: paidDrawing(),
    })
    return error ? { error } : { data: data instanceof CocChapter ? data.mapImage : data }
  }
  const onDone = (mapImage: string | undefined) => {
    if (!mapImage) return
    chapter.mapImage = mapImage
    postAppEvent('cocChapterChanged', { cocChapter: chapter })
  }
  return payFor({ chapter, source: 'FROM_AUTHOR_CREATE_FOR_MAP', request, onDone }, screen)
}
