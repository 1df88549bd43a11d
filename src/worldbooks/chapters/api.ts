import { CocChapter, CurrentAndNextChapter } from '../../records/cocChapter'
import type { ChapterProgress } from '../../records/enums'
import { apiGet, apiPath, apiPut } from '../../service/api/ApiService'
import { noData, pageOf, recordOf } from '../../service/api/envelope'
import { sessionService } from '../../session/SessionService'

interface ChapterPageQuery {
  worldBookId: string
  pageNum: number
  pageSize: number
  /** True for the chapters before the player's place, false for that one and those after it. */
  up: boolean
}
const chapters = pageOf(CocChapter)

/** Page 1 of either direction is the one nearest to the player; within a page the story runs forwards. */
export function fetchCocChapterPage({ worldBookId, pageNum, pageSize, up }: ChapterPageQuery) {
  const userId = sessionService.currentUser?.id
  return apiGet('/v1/coc/chapter/page', chapters, {
    roleId: worldBookId,
    pageNum: String(pageNum),
    pageSize: String(pageSize),
    userId,
    up: userId && String(up),
  })
}
export const fetchCurrentAndNextChapter = (worldBookId: string | undefined) =>
  apiGet(apiPath`/v1/coc/chapter/${worldBookId}/current-and-next`, recordOf(CurrentAndNextChapter), { roleId: worldBookId })

/** A chapter in progress becomes the current one; a completed one opens the next. */
export const updateChapterProgress = (worldBookId: string, chapterId: string, progress: ChapterProgress) =>
  apiPut(
    '/v1/coc/chapter/progress',
    noData,
    { roleId: worldBookId, chapterId, progress },
    { change: { of: `chapter ${chapterId}`, sets: { progress } } },
  )
