import type { ChosenImage } from '../../images/forms/ImageCreationFormController'
import { isNotBlank } from '../../kit/text'
import type { CocChapter } from '../../records/cocChapter'
import type { CocChapterDraft } from '../../records/cocChapterDraft'
import { DreamImage } from '../../records/imageJobs'
import { type ApiResult, mayHaveArrived } from '../../service/api/result'
import { fetchChapterPage, saveNewChapter, updateChapter } from './api'

/** A picture of the album goes by its job; older ones have none. Without a new picture the chapter keeps its own. */
function imageRequest(image: ChosenImage | undefined): Partial<CocChapterDraft> {
  if (!image) return {}
  const { imageUrl, jobId, seedImageId } = image
  if (!(image instanceof DreamImage)) return { image: imageUrl, jobId: undefined, tmpJobId: jobId, seedImageId }
  return isNotBlank(jobId) ? { image: undefined, jobId } : { image: imageUrl, jobId: undefined }
}

/** What new chapters were called whose sending was cut off: the back end may have kept them all the same. */
const cutOff = new WeakMap<CocChapterDraft, string | undefined>()

async function findSent({ roleId = '', sort }: CocChapterDraft, name: string | undefined): Promise<ApiResult<CocChapter | undefined>> {
  for (let pageNum = 1; ; pageNum++) {
    const { error, data } = await fetchChapterPage(roleId, pageNum)
    if (error) return { error }
    const found = data.list.find((chapter) => chapter.sort === sort && chapter.name === name)
    if (found || !data.hasNextPage) return { data: found }
  }
}

/** A chapter can never be deleted, so one that was cut off is looked for before it is sent again. */
export async function saveChapter(draft: CocChapterDraft, image?: ChosenImage): Promise<ApiResult<CocChapter | undefined>> {
  if (cutOff.has(draft)) {
    const { error, data } = await findSent(draft, cutOff.get(draft))
    if (error) return { error }
    cutOff.delete(draft)
    if (data) draft.id = data.id
  }
  const request = draft.copy(imageRequest(image))
  if (draft.id) return updateChapter(request)
  const reply = await saveNewChapter(request)
  if (reply.error && mayHaveArrived(reply.error)) cutOff.set(draft, draft.name)
  return reply
}
