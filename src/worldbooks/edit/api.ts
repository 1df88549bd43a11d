import { fetchWorldBook } from '../../creations/api'
import { type JsonMap, writeJson } from '../../kit/json'
import { StoryChapter, WorldBookRecord } from '../../records/worldBook'
import { apiDelete, apiGet, apiPath, apiPost, apiPut, socketHostApi } from '../../service/api/ApiService'
import { noData, optionalRecordOf, pageOf, wholeRecordOf } from '../../service/api/envelope'
import type { ApiResult } from '../../service/api/result'
import { addedTo, canBeRead, everyPage, removeOnce, sendOnce } from '../../service/api/sendOnce'
import type { UploadWatch } from '../../service/api/sendUpload'

/** Changes what the body names; everything else stays. */
export const updateWorldBook = (body: JsonMap) => apiPut('/v1/world/update', wholeRecordOf(WorldBookRecord), body)

/** The world gets the text once the back end has worked through it, and tells so over the live connection. */
export function sendStoryFile(worldBookId: string, file: File, upload: UploadWatch) {
  const form = new FormData()
  form.append('storyId', worldBookId)
  form.append('fileName', file.name)
  form.append('file', new File([file], file.name, { type: 'application/octet-stream' }))
  const fileName = async (): Promise<ApiResult<string | undefined>> => {
    const { error, data } = await fetchWorldBook(worldBookId)
    return error ? { error } : { data: data?.fileName }
  }
  return sendOnce({
    content: `story ${worldBookId} ${file.name} ${file.size} ${file.lastModified}`,
    before: fileName,
    send: () => socketHostApi.apiPost('/v1/world/upload', noData, form, { upload }),
    find: async (before) => {
      const { error, data } = await fileName()
      return error ? { error } : { data: data === file.name && data !== before ? [data] : [] }
    },
  })
}

const chapter = optionalRecordOf(StoryChapter)
const chapterPage = pageOf(StoryChapter)

export const fetchStoryChapterPage = (storyId: string, pageNum: number) =>
  apiGet('/v1/chapter/page', chapterPage, { storyId, pageNum: String(pageNum), pageSize: '10' })
export const fetchStoryChapter = (id: string | undefined) => apiGet(apiPath`/v1/chapter/${id}`, chapter)
export const deleteStoryChapter = ({ id, storyId = '' }: StoryChapter) =>
  removeOnce(
    `story chapter ${id}`,
    () => apiDelete(apiPath`/v1/chapter/${id}`, noData, { storyId, chapterId: id }),
    () => canBeRead(fetchStoryChapter(id)),
  )

interface WrittenChapter {
  storyId: string
  title: string
  content: string
}
/** `form`: where it is written. */
export function createStoryChapter(chapterSerial: number, written: WrittenChapter, form: object) {
  // Each new chapter has a higher number than all before it.
  const { find } = addedTo(
    () => everyPage((pageNum) => fetchStoryChapterPage(written.storyId, pageNum)),
    (known) => known.chapterSerial === chapterSerial && known.title === written.title,
  )
  return sendOnce({
    content: `story chapter ${chapterSerial} ${writeJson({ ...written })}`,
    form,
    send: () => apiPost('/v1/chapter/save', chapter, { ...written, chapterSerial: String(chapterSerial) }),
    find,
    change: (known) => updateStoryChapter(known, written),
  })
}
export const updateStoryChapter = ({ id, chapterSerial }: StoryChapter, written: WrittenChapter) =>
  apiPut('/v1/chapter', chapter, { ...written, id, chapterSerial: chapterSerial?.toString() })
