import type { JsonMap } from '../kit/json'
import { CharacterRecord } from '../records/character'
import { NewestPopularSort, VisibilityLevel } from '../records/enums'
import { WorldBookRecord } from '../records/worldBook'
import { apiDelete, apiGet, apiPath, apiPut } from '../service/api/ApiService'
import { noData, pageOf, wholeRecordOf } from '../service/api/envelope'
import { canBeRead, removeOnce } from '../service/api/removeOnce'
import type { ApiResult } from '../service/api/result'
import { tellRead, tellSaved } from '../service/heldRecords'

export const fetchCharacter = (id: string | undefined) => apiGet(apiPath`/v1/ai/role/${id}`, wholeRecordOf(CharacterRecord))

export const fetchWorldBook = (id: string | undefined) => apiGet(apiPath`/v1/world/${id}`, wholeRecordOf(WorldBookRecord))
interface WriterQuery {
  visible?: VisibilityLevel
  userId?: string
  groupId?: string
  sort?: NewestPopularSort
}
/** What one person has written. */
export const fetchWorldBookPage = (pageNum: number, { visible, userId, groupId, sort }: WriterQuery) =>
  apiGet('/v1/world/page', pageOf(WorldBookRecord), {
    pageNum: String(pageNum),
    pageSize: '10',
    visible: visible && VisibilityLevel[visible],
    userId,
    groupId,
    sortType: sort && NewestPopularSort[sort],
  })
/** World books that the user has begun and not published. */
export const fetchWorldBookDrafts = (pageNum = 1) =>
  apiGet('/v1/world/draft', pageOf(WorldBookRecord), { pageNum: String(pageNum), pageSize: '5' })
/** Changes only the fields that are given. */
export const changeWorldBook = (fields: JsonMap & { id: string | undefined }) =>
  tellSaved(apiPut(fields.id ? '/v1/world/update' : undefined, wholeRecordOf(WorldBookRecord), fields))
export const updateWorldBookVisibility = (id: string | undefined, level: VisibilityLevel) =>
  changeWorldBook({ id, visible: VisibilityLevel[level] })
export const deleteWorldBook = (id: string | undefined) =>
  removeOnce(
    () => apiDelete(apiPath`/v1/world/${id}`, noData),
    () => canBeRead(fetchWorldBook(id)),
  )

/** Reads a character or world again, without showing it. All views of it are then updated. */
export async function readAgain(
  shown: CharacterRecord | WorldBookRecord,
): Promise<ApiResult<CharacterRecord | WorldBookRecord | undefined>> {
  const reply = await (shown instanceof CharacterRecord ? fetchCharacter(shown.id) : fetchWorldBook(shown.id))
  if (reply.data) tellRead(reply.data)
  return reply
}
