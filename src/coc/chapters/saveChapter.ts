import type { ChosenImage } from '../../images/forms/ImageCreationFormController'
import { isNotBlank } from '../../kit/text'
import type { CocChapter } from '../../records/cocChapter'
import type { CocChapterDraft } from '../../records/cocChapterDraft'
import { DreamImage } from '../../records/imageJobs'
import type { ApiResult } from '../../service/api/result'
import { everyPage, sendOnce } from '../../service/api/sendOnce'
import { fetchChapterPage, saveNewChapter, updateChapter } from './api'

/** A picture from the album is sent by its job id, or by its address if it has none. Without a new picture, the chapter keeps its own. */
function imageRequest(image: ChosenImage | undefined): Partial<CocChapterDraft> {
  if (!image) return {}
  const { imageUrl, jobId, seedImageId } = image
  if (!(image instanceof DreamImage)) return { image: imageUrl, jobId: undefined, tmpJobId: jobId, seedImageId }
  return isNotBlank(jobId) ? { image: undefined, jobId } : { image: imageUrl, jobId: undefined }
}

export async function saveChapter(draft: CocChapterDraft, image?: ChosenImage): Promise<ApiResult<CocChapter | undefined>> {
  const request = draft.copy(imageRequest(image))
  if (draft.id) return updateChapter(request)
  const { roleId = '', sort, name, draftId } = draft
  return sendOnce({
    kind: 'chapter',
    says: { ...request.toJson(), sort, name },
    draft: draftId,
    send: () => saveNewChapter(request),
    look: () => everyPage((pageNum) => fetchChapterPage(roleId, pageNum)),
    // Chapters are never deleted, so `sort` belongs to one chapter only.
    isResult: (chapter, said) => chapter.sort === said.sort && chapter.name === said.name,
    change: ({ id, sort }) => updateChapter(request.copy({ id, sort })),
  })
}
