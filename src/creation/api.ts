import { apiDelete, apiGet, apiPath } from '../app/api/ApiService'
import { noData, pageOf } from '../app/api/envelope'
import { WorldBookRecord } from '../records/worldBook'

/** World books that the user has begun and not published. */
export const fetchWorldBookDrafts = () => apiGet('/v1/world/draft', pageOf(WorldBookRecord), { pageNum: '1', pageSize: '5' })
export const deleteWorldBook = (id: string | undefined) => apiDelete(apiPath`/v1/world/${id}`, noData)
