import { fetchWorldBook } from '../../creations/api'
import type { JsonMap } from '../../kit/json'
import { StoryChapter, WorldBookRecord } from '../../records/worldBook'
import { apiDelete, apiGet, apiPath, apiPost, apiPut, socketHostApi } from '../../service/api/ApiService'
import { noData, optionalRecordOf, pageOf, wholeRecordOf } from '../../service/api/envelope'
import { canBeRead, everyPage, listOf, removeOnce, sendOnce } from '../../service/api/sendOnce'
import type { UploadWatch } from '../../service/api/sendUpload'

const update = (body: JsonMap) => apiPut('/v1/world/update', wholeRecordOf(WorldBookRecord), body)
/**
 * Changes only what the body contains. A picture from the album, which is sent by its job id, replaces the `former` cover.
 * The back end refuses it if it is sent a second time.
 */
export function updateWorldBook(body: JsonMap & { id: string; jobId?: string }, former: string | undefined) {
  const { id, jobId, ...others } = body
  if (!jobId) return update(body)
  return sendOnce({
    kind: 'cover from the album',
    says: { ...body, former },
    draft: `${id} ${jobId}`,
    send: () => update(body),
    look: () => listOf(fetchWorldBook(id)),
    isResult: ({ image }, said) => !!image && image !== said.former,
    change: () => update({ id, ...others }),
  })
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
    look: async () => {
      const { error, data } = await fetchWorldBook(worldBookId)
      return error ? { error } : { data: [{ id: data?.fileName }] }
    },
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

interface WrittenChapter {
  storyId: string
  title: string
  content: string
}
/** Each new chapter has a higher number than all before it. */
export const createStoryChapter = (chapterSerial: number, written: WrittenChapter, draft: string | undefined) =>
  sendOnce({
    kind: 'story chapter',
    says: { ...written, chapterSerial },
    draft,
    send: () => apiPost('/v1/chapter/save', chapter, { ...written, chapterSerial: String(chapterSerial) }),
    look: () => everyPage((pageNum) => fetchStoryChapterPage(written.storyId, pageNum)),
    isResult: (known, said) => known.chapterSerial === said.chapterSerial && known.title === said.title,
    change: (known) => updateStoryChapter(known, written),
  })
export const updateStoryChapter = ({ id, chapterSerial }: StoryChapter, written: WrittenChapter) =>
  apiPut('/v1/chapter', chapter, { ...written, id, chapterSerial: chapterSerial?.toString() })
