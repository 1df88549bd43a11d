import type { JsonMap } from '../../kit/json'
import { StoryChapter, WorldBookRecord } from '../../records/worldBook'
import { apiDelete, apiGet, apiPath, apiPost, apiPut, socketHostApi } from '../../service/api/ApiService'
import { noData, optionalRecordOf, pageOf } from '../../service/api/envelope'
import type { UploadWatch } from '../../service/api/sendUpload'

/** Changes what the body names; everything else stays. */
export const updateWorldBook = (body: JsonMap) => apiPut('/v1/world/update', optionalRecordOf(WorldBookRecord), body)

/** The world gets the text once the back end has worked through it, and tells so over the live connection. */
export function sendStoryFile(worldBookId: string, file: File, upload: UploadWatch) {
  const form = new FormData()
  form.append('storyId', worldBookId)
  form.append('fileName', file.name)
  form.append('file', new File([file], file.name, { type: 'application/octet-stream' }))
  return socketHostApi.apiPost('/v1/world/upload', noData, form, { upload })
}

const chapter = optionalRecordOf(StoryChapter)
const chapterPage = pageOf(StoryChapter)

export const fetchStoryChapterPage = (storyId: string, pageNum: number) =>
  apiGet('/v1/chapter/page', chapterPage, { storyId, pageNum: String(pageNum), pageSize: '10' })
export const fetchStoryChapter = (id: string | undefined) => apiGet(apiPath`/v1/chapter/${id}`, chapter)
export const deleteStoryChapter = ({ id, storyId = '' }: StoryChapter) =>
  apiDelete(apiPath`/v1/chapter/${id}`, noData, { storyId, chapterId: id })

interface WrittenChapter {
  storyId: string
  title: string
  content: string
}
export const createStoryChapter = (chapterSerial: number, written: WrittenChapter) =>
  apiPost('/v1/chapter/save', chapter, { ...written, chapterSerial: String(chapterSerial) })
export const updateStoryChapter = ({ id, chapterSerial }: StoryChapter, written: WrittenChapter) =>
  apiPut('/v1/chapter', chapter, { ...written, id, chapterSerial: chapterSerial?.toString() })
