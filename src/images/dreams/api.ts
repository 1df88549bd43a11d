import { apiDelete, apiGet, apiPath, apiPut } from '../../app/api/ApiService'
import { noData, optionalRecordOf, pageOf } from '../../app/api/envelope'
import { DreamRecord } from '../../records/imageJobs'

export interface DreamerQuery {
  /** The signed-in user's own dreams, or those of somebody else. */
  searchType: 'ME' | 'OTHER'
  userId?: string
  visible?: 'YES' | 'NO'
}
/** What one person has dreamt. */
export const fetchDreamPage = (pageNum: number, { searchType, userId, visible }: DreamerQuery) =>
  apiGet('/v1/dream/page', pageOf(DreamRecord), {
    pageNum: String(pageNum),
    pageSize: '10',
    searchType,
    ...(visible && { visible }),
    ...(userId !== undefined && { userId }),
  })

/** Without an id nothing is asked of the back end. */
export const updateDreamVisibility = (id: string | undefined, visible: 'YES' | 'NO') =>
  apiPut(id ? '/v1/dream' : undefined, optionalRecordOf(DreamRecord), { id, visible })
export const deleteDream = (id: string | undefined) => apiDelete(apiPath`/v1/dream/${id}`, noData)
