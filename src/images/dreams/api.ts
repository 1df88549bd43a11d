import { serverLanguageName } from '../../i18n/language'
import { randomAlphanumeric } from '../../kit/text'
import { type ClassifierKind, type DreamListSearchType, VisibilityLevel } from '../../records/enums'
import { ClassifierOption, DreamRecord } from '../../records/imageJobs'
import { apiDelete, apiGet, apiPath, apiPost, apiPut } from '../../service/api/ApiService'
import { type DataReader, listOfRecords, noData, optionalRecordOf, type PageData, pageOf } from '../../service/api/envelope'
import { everyPage, pageList } from '../../service/api/lists'
import { isAmong, removeOnce } from '../../service/api/removeOnce'
import { sendOnce } from '../../service/api/sendOnce'
import { creation, sameTexts } from '../../session/creations'
import { sessionService } from '../../session/SessionService'

interface DreamQuery {
  /** Whose dreams, or in which order those of everybody. */
  searchType?: (typeof DreamListSearchType)[DreamListSearchType]
  /** The character that was drawn. */
  roleId?: string
  visible?: VisibilityLevel
  userId?: string
}
const dreams = pageOf(DreamRecord)
export const fetchDreamPage = (pageNum: number, query: DreamQuery) => readDreamPage(pageNum, query, dreams)
const readDreamPage = <T>(pageNum: number, { searchType = 'LATEST', roleId, visible, userId }: DreamQuery, read: DataReader<T>) =>
  apiGet('/v1/dream/page', read, {
    pageNum: String(pageNum),
    pageSize: '10',
    searchType,
    roleId,
    visible: visible && VisibilityLevel[visible],
    userId,
  })

export interface NewDream {
  roleId: string
  title: string
  visible: 'YES' | 'NO'
  nsfw: 'YES' | 'NO'
  /** The job of a picture that was just drawn; its file goes along. */
  tmpJobId?: string
  /** The job of a picture from the album. */
  jobId?: string
  sceneDescribe?: string
}
const makeDream = creation<DreamRecord, NewDream>({
  kind: 'dream',
  look: ({ roleId }) => pageList(fetchDreamPage(1, { searchType: 'ME', roleId, userId: sessionService.currentUser?.id })),
  isResult: sameTexts('title'),
  change: ({ id }, { title, visible }, said) =>
    title === said.title ? updateDreamVisibility(id, visible === 'YES' ? 'PUBLIC' : 'PRIVATE') : undefined,
})
export function addDream(dream: NewDream, draftId: string | undefined, picture?: Blob) {
  const form = new FormData()
  const { roleId, title, visible, nsfw, tmpJobId, jobId, sceneDescribe } = dream
  for (const [name, value] of Object.entries({ roleId, title, visible, nsfw, tmpJobId, jobId, sceneDescribe }))
    if (value !== undefined) form.append(name, value)
  if (picture) form.append('imageFile', new File([picture], `${randomAlphanumeric(16)}.png`, { type: 'image/png' }))
  return makeDream(dream, () => apiPost('/v1/dream/add', noData, form), draftId)
}
/** Without an id nothing is asked of the back end. */
export const updateDreamVisibility = (id: string | undefined, level: VisibilityLevel) =>
  apiPut(id ? '/v1/dream' : undefined, optionalRecordOf(DreamRecord), { id, visible: VisibilityLevel[level] })
const ownDreams = ({ roleId }: DreamRecord) =>
  everyPage((pageNum) => fetchDreamPage(pageNum, { searchType: 'ME', roleId, userId: sessionService.currentUser?.id }))
export const deleteDream = (dream: DreamRecord) =>
  removeOnce(
    () => apiDelete(apiPath`/v1/dream/${dream.id}`, noData),
    () => isAmong(ownDreams(dream), dream.id),
  )
/** Not as records, which would show the like before the back end has it. */
const likes: DataReader<PageData<Pick<DreamRecord, 'id' | 'meLike'>>> = (data) => {
  const page = dreams(data)
  return { ...page, list: page.list.map(({ id, meLike }) => ({ id, meLike })) }
}
/** A second request would remove the like. */
export const sendDreamLike = ({ id, roleId }: DreamRecord) =>
  sendOnce({
    kind: 'like',
    says: { id },
    send: () => apiGet(apiPath`/v1/dream/like/${id}`, noData, undefined, { change: { of: `like ${id}`, sets: { meLike: true } } }),
    look: () => everyPage((pageNum) => readDreamPage(pageNum, { roleId }, likes)),
    isResult: (dream) => dream.id === id && !!dream.meLike,
  })

const backgroundOf = (roleId: string | undefined, dreamId = '') => ({ change: { of: `background of ${roleId}`, sets: { dreamId } } })
export const setDreamChatBackground = ({ id, roleId }: DreamRecord) =>
  apiPost('/v1/dream/background', noData, { roleId: roleId ?? '', dreamId: id }, backgroundOf(roleId, id))
export const cancelDreamChatBackground = ({ id, roleId }: DreamRecord) =>
  apiDelete(apiPath`/v1/dream/background/${roleId}/${id}`, noData, undefined, backgroundOf(roleId))

/** What the user may choose from while describing a dream. */
export const fetchClassifierOptions = (classifierType: ClassifierKind) =>
  apiGet('/v1/dream/classifier/list', listOfRecords(ClassifierOption), { classifierType, language: serverLanguageName() })
