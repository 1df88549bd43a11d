import type { ChosenImage } from '../../images/forms/ImageCreationFormController'
import { isNotBlank } from '../../kit/text'
import type { CocChapter } from '../../records/cocChapter'
import type { CocChapterDraft } from '../../records/cocChapterDraft'
import { DreamImage } from '../../records/imageJobs'
import { everyPage } from '../../service/api/lists'
import type { ApiResult } from '../../service/api/result'
import { creation, sameTexts } from '../../session/creations'
import { fetchChapterPage, saveNewChapter, updateChapter } from './api'

/** A picture from the album is sent by its job id, or by its address if it has none. Without a new picture, the chapter keeps its own. */
function imageRequest(image: ChosenImage | undefined): Partial<CocChapterDraft> {
  if (!image) return {}
  const { imageUrl, jobId, seedImageId } = image
  if (!(image instanceof DreamImage)) return { image: imageUrl, jobId: undefined, tmpJobId: jobId, seedImageId }
  return isNotBlank(jobId) ? { image: undefined, jobId } : { image: imageUrl, jobId: undefined }
}

const texts = ['name', 'plot', 'objective', 'openingSetting'] as const
const makeChapter = creation<CocChapter, CocChapterDraft>({
  kind: 'chapter',
  look: ({ roleId }) => everyPage((pageNum) => fetchChapterPage(roleId ?? '', pageNum)),
  isResult: sameTexts(...texts),
  // With none of its texts left, it is another chapter.
  change: ({ id, sort }, says, said) =>
    texts.some((name) => says[name] === said[name]) ? updateChapter(says.at(sort).copy({ id })) : undefined,
})
/** Another device may have added a chapter since the form opened. */
const nextSort = (others: readonly CocChapter[]) => Math.max(others.length, ...others.map(({ sort }) => sort + 1))
export function saveChapter(draft: CocChapterDraft, image?: ChosenImage): Promise<ApiResult<CocChapter | undefined>> {
  const request = draft.copy(imageRequest(image))
  return draft.id ? updateChapter(request) : makeChapter(request, (others) => saveNewChapter(request.at(nextSort(others))), draft.draftId)
}
