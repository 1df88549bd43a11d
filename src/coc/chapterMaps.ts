import { observable } from 'mobx'
import { translate } from '../i18n/translate'
import { CocChapter } from '../records/cocChapter'
import type { PhotoPaperUseSource } from '../records/enums'
import { apiPath, apiPost } from '../service/api/ApiService'
import { noData, textData } from '../service/api/envelope'
import { listOf } from '../service/api/lists'
import { refusals } from '../service/api/refusals'
import { type ApiResult, longestWork, mapData, readsBehind } from '../service/api/result'
import { sendOnce } from '../service/api/sendOnce'
import { setShown } from '../service/heldRecords'
import { sessionService } from '../session/SessionService'
import { showToast } from '../ui/feedback/toast'
import { drawingTime, paidDrawing } from '../wallet/paidDrawing'
import { fetchChapter } from './chapters/api'
import { openMapGenerationSheet } from './openers'

// Authors can have maps drawn for their chapters, and players can unlock them. Both cost photo paper, and continue when
// their page has closed.

const inWork = observable.set<string>()
/** The chapter's map is being drawn or unlocked. */
export const isMapInWork = ({ id }: CocChapter) => inWork.has(id)
export const isAnyMapInWork = () => inWork.size > 0

/** Maps that were just unlocked, by user and chapter, because copies of the chapter that were loaded before do not have it yet. */
const unlocked = observable.set<string>()
const ownKey = ({ id }: CocChapter) => `${sessionService.currentUser?.id} ${id}`
export const isMapUnlocked = (chapter: CocChapter) => !!chapter.unlockMap || unlocked.has(ownKey(chapter))

interface Work<T> {
  chapter: CocChapter
  source: PhotoPaperUseSource
  request: () => Promise<ApiResult<T>>
  /** Called in the same step, so that views change only once. */
  onDone: (data: T) => void
}
/** Returns true once it is done. If there is too little photo paper, it is offered again for as long as `screen` is open. */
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

/** In seconds. */
const longestUnlocking = (longestWork + readsBehind) / 1000
export function unlockChapterMap(chapter: CocChapter, screen: { readonly closed: boolean }) {
  const key = ownKey(chapter)
  const request = () =>
    sendOnce({
      kind: 'map unlocked',
      says: { id: chapter.id },
      send: () => apiPost(apiPath`/v1/coc/chapter/unlock-map/${chapter.id}`, noData),
      look: () => listOf(fetchChapter(chapter.id)),
      isResult: ({ unlockMap }) => !!unlockMap,
      drawing: paidDrawing(longestUnlocking),
    })
  return payFor({ chapter, source: 'FROM_PLAY_FOR_MAP', request, onDone: () => unlocked.add(key) }, screen)
}
/** All lists that show the chapter are updated with its new map. */
export function drawChapterMap(chapter: CocChapter, screen: { readonly closed: boolean }) {
  const { mapImage: former = '' } = chapter
  const draw = () =>
    sendOnce({
      kind: 'map drawn',
      says: { id: chapter.id, former },
      send: () => apiPost(apiPath`/v1/coc/chapter/map/by-id/${chapter.id}`, textData, undefined, { timeout: drawingTime }),
      look: () => listOf(fetchChapter(chapter.id)),
      isResult: ({ mapImage }) => !!mapImage && mapImage !== former,
      drawing: paidDrawing(),
    })
  const request = () => mapData(draw(), (drawn) => (drawn instanceof CocChapter ? drawn.mapImage : drawn))
  const onDone = (mapImage: string | undefined) => {
    if (mapImage) setShown(chapter, { mapImage })
  }
  return payFor({ chapter, source: 'FROM_AUTHOR_CREATE_FOR_MAP', request, onDone }, screen)
}
