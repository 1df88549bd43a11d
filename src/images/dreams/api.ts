import { serverLanguageName } from '../../i18n/language'
import { randomAlphanumeric } from '../../kit/text'
import type { ClassifierKind, DreamListSearchType } from '../../records/enums'
import { ClassifierOption, DreamRecord } from '../../records/imageJobs'
import { apiDelete, apiGet, apiPath, apiPost, apiPut } from '../../service/api/ApiService'
import { listOfRecords, noData, optionalRecordOf, pageOf } from '../../service/api/envelope'

interface DreamQuery {
  /** The signed-in user's own dreams, those of somebody else, or everybody's in this order. */
  searchType?: (typeof DreamListSearchType)[DreamListSearchType]
  /** The character that was drawn. */
  roleId?: string
  visible?: 'YES' | 'NO'
  userId?: string
}
export const fetchDreamPage = (pageNum: number, { searchType = 'LATEST', roleId, visible, userId }: DreamQuery) =>
  apiGet('/v1/dream/page', pageOf(DreamRecord), { pageNum: String(pageNum), pageSize: '10', searchType, roleId, visible, userId })

export interface NewDream {
  roleId: string
  title: string
  visible: 'YES' | 'NO'
  nsfw: 'YES' | 'NO'
  /** The job of a picture that was just drawn; its file goes along. */
  tmpJobId?: string
  /** That of a picture of the album. */
  jobId?: string
  sceneDescribe?: string
}
export function addDream(dream: NewDream, picture?: Blob) {
  const form = new FormData()
  const { roleId, title, visible, nsfw, tmpJobId, jobId, sceneDescribe } = dream
  for (const [name, value] of Object.entries({ roleId, title, visible, nsfw, tmpJobId, jobId, sceneDescribe }))
    if (value !== undefined) form.append(name, value)
  if (picture) form.append('imageFile', new File([picture], `${randomAlphanumeric(16)}.png`, { type: 'image/png' }))
  return apiPost('/v1/dream/add', noData, form)
}

/** Without an id nothing is asked of the back end. */
export const updateDreamVisibility = (id: string | undefined, visible: 'YES' | 'NO') =>
  apiPut(id ? '/v1/dream' : undefined, optionalRecordOf(DreamRecord), { id, visible })
export const deleteDream = (id: string | undefined) => apiDelete(apiPath`/v1/dream/${id}`, noData)
export const sendDreamLike = (id: string | undefined) => apiGet(apiPath`/v1/dream/like/${id}`, noData)

export const setDreamChatBackground = ({ id, roleId }: DreamRecord) =>
  apiPost('/v1/dream/background', noData, { roleId: roleId ?? '', dreamId: id })
export const cancelDreamChatBackground = ({ id, roleId }: DreamRecord) => apiDelete(apiPath`/v1/dream/background/${roleId}/${id}`, noData)

/** What the user may choose from while describing a dream. */
export const fetchClassifierOptions = (classifierType: ClassifierKind) =>
  apiGet('/v1/dream/classifier/list', listOfRecords(ClassifierOption), { classifierType, language: serverLanguageName() })
