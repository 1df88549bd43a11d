import { CocChapter } from '../../records/cocChapter'
import type { CocChapterDraft } from '../../records/cocChapterDraft'
import { apiGet, apiPath, apiPost, apiPut } from '../../service/api/ApiService'
import { listOfRecords, optionalRecordOf, pageOf, wholeRecordOf } from '../../service/api/envelope'

const savedChapter = optionalRecordOf(CocChapter)

/** All chapters of a world, for its author, in their order. */
export const fetchChapterPage = (worldBookId: string, pageNum: number) =>
  apiGet('/v1/coc/chapter/page/query', pageOf(CocChapter), { roleId: worldBookId, pageNum: String(pageNum), pageSize: '10' })
export const fetchRefusedChapters = (worldBookId: string) =>
  apiGet(apiPath`/v1/coc/chapter/refuse/list/${worldBookId}`, listOfRecords(CocChapter))
export const fetchChapter = (id: string) => apiGet(apiPath`/v1/coc/chapter/${id}`, wholeRecordOf(CocChapter))

export const saveNewChapter = (draft: CocChapterDraft) => apiPost('/v1/coc/chapter/save', savedChapter, draft.toJson())
export const updateChapter = (draft: CocChapterDraft) => apiPut('/v1/coc/chapter', savedChapter, draft.toJson())
