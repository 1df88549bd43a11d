import { MemoryBank } from '../../records/chat'
import { apiDelete, apiGet, apiPath } from '../../service/api/ApiService'
import { noData, pageOf, recordOf } from '../../service/api/envelope'
import { canBeRead, removeOnce } from '../../service/api/removeOnce'

const scrolls = pageOf(MemoryBank)

export const fetchMemoryScrollPage = (pageNum: number) =>
  apiGet('/v1/memory/bank/page', scrolls, { pageNum: String(pageNum), pageSize: '20' })
export const fetchMemoryScroll = (id: string | undefined) => apiGet(apiPath`/v1/memory/bank/${id}`, recordOf(MemoryBank))
export const deleteMemoryScroll = (id: string | undefined) =>
  removeOnce(
    () => apiDelete(apiPath`/v1/memory/bank/${id}`, noData),
    () => canBeRead(fetchMemoryScroll(id)),
  )
