import { changeWorldBook, fetchWorldBook } from '../../creations/api'
import { type JsonMap, parseJson } from '../../kit/json'
import { StoryChapter, WorldBookRecord } from '../../records/worldBook'
import { ApiService, apiDelete, apiGet, apiPath, apiPost, apiPut, socketHostApi } from '../../service/api/ApiService'
import { noData, optionalRecordOf, pageOf } from '../../service/api/envelope'
import { everyPage } from '../../service/api/lists'
import { canBeRead, removeOnce } from '../../service/api/removeOnce'
import { mapData } from '../../service/api/result'
import { sendOnce } from '../../service/api/sendOnce'
import type { UploadWatch } from '../../service/api/sendUpload'
import { sentRequests } from '../../service/api/sentRequests'
import { creation, sameTexts } from '../../session/creations'

/** Changes only what the body contains. */
export async function updateWorldBook({ jobId, ...body }: JsonMap & { id: string; jobId?: string }) {
  if (!jobId) return changeWorldBook(body)
  // The back end refuses a picture from the album, which is sent by its job id, if it is sent a second time.
  const reply = await sendOnce({
    kind: 'cover from the album',
    says: { id: body.id, jobId },
    // Once the world has another cover, that one is not taken for the result of an earlier request.
    draft: `cover of ${body.id}`,
    send: () => changeWorldBook({ ...body, jobId }),
    look: () => mapData(fetchWorldBook(body.id), (world) => [{ id: world?.image }]),
    isResult: ({ id: image }) => !!image,
    addsOne: true,
  })
  if (reply.error) return reply
  return reply.data instanceof WorldBookRecord ? { data: reply.data } : changeWorldBook(body)
}

/** Uploads a text for a world. The world gets it once the back end has processed it, which a live event reports. */
export function sendStoryFile(worldBookId: string, file: File, upload: UploadWatch) {
  const form = new FormData()
  form.append('storyId', worldBookId)
  form.append('fileName', file.name)
  form.append('file', new File([file], file.name, { type: 'application/octet-stream' }))
  const { name, size, lastModified } = file
  return sendOnce({
    kind: 'story file',
    says: { worldBookId, name, size, lastModified },
    send: () => socketHostApi.apiPost('/v1/world/upload', noData, form, { upload }),
    look: () => mapData(fetchWorldBook(worldBookId), (world) => [{ id: world?.fileName }]),
    isResult: ({ id: fileName }) => fileName === name,
    addsOne: true,
  })
}

const chapter = optionalRecordOf(StoryChapter)
const chapterPage = pageOf(StoryChapter)

export const fetchStoryChapterPage = (storyId: string, pageNum: number) =>
  apiGet('/v1/chapter/page', chapterPage, { storyId, pageNum: String(pageNum), pageSize: '10' })
export const fetchStoryChapter = (id: string | undefined) => apiGet(apiPath`/v1/chapter/${id}`, chapter)
export const deleteStoryChapter = ({ id, storyId = '' }: StoryChapter) =>
  removeOnce(
    () => apiDelete(apiPath`/v1/chapter/${id}`, noData, { storyId, chapterId: id }),
    () => canBeRead(fetchStoryChapter(id)),
  )

/** What its form writes: see `Work`. */
export const newStoryChapter = ({ id }: WorldBookRecord) => ({ new: `story chapter of world ${id}` })
interface WrittenChapter {
  storyId: string
  title: string
  content: string
}
const storyChapter = 'story chapter'
const makeStoryChapter = creation<StoryChapter, WrittenChapter>({
  kind: storyChapter,
  look: ({ storyId }) => everyPage((pageNum) => fetchStoryChapterPage(storyId, pageNum)),
  isResult: sameTexts('title', 'content'),
  change: (made, written) => updateStoryChapter(made, written),
})
/** Whether one was sent, and nobody knows yet what became of it. */
export const mayGetChapter = ({ id }: WorldBookRecord) =>
  sentRequests(ApiService.userId ?? '').some(
    ({ kind, said }) => kind === storyChapter && (parseJson(said) as WrittenChapter).storyId === id,
  )
export const createStoryChapter = (written: WrittenChapter, draftId: string | undefined) =>
  makeStoryChapter(
    written,
    (others) => {
      // After a deletion, the last chapter's number may be higher than the number of chapters.
      const chapterSerial = Math.max(others.length, ...others.map(({ chapterSerial = 0 }) => chapterSerial)) + 1
      return apiPost('/v1/chapter/save', chapter, { ...written, chapterSerial: String(chapterSerial) })
    },
    draftId,
  )
export const updateStoryChapter = ({ id, chapterSerial }: StoryChapter, written: WrittenChapter) =>
  apiPut('/v1/chapter', chapter, { ...written, id, chapterSerial: chapterSerial?.toString() })
