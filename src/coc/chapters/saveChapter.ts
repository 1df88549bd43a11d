import type { ChosenImage } from '../../images/forms/ImageCreationFormController'
import type { JsonMap } from '../../kit/json'
import { nav } from '../../kit/navigator'
import { isNotBlank } from '../../kit/text'
import type { CocChapter } from '../../records/cocChapter'
import type { CocChapterDraft } from '../../records/cocChapterDraft'
import { DreamImage } from '../../records/imageJobs'
import type { ApiResult } from '../../service/api/result'
import { everyPage } from '../../service/api/sendOnce'
import { postAppEvent } from '../../service/events'
import { creation, sameTexts, untilSettled } from '../../session/creations'
import { fetchChapterPage, saveNewChapter, updateChapter } from './api'

/** A picture from the album is sent by its job id, or by its address if it has none. Without a new picture, the chapter keeps its own. */
function imageRequest(image: ChosenImage | undefined): Partial<CocChapterDraft> {
  if (!image) return {}
  const { imageUrl, jobId, seedImageId } = image
  if (!(image instanceof DreamImage)) return { image: imageUrl, jobId: undefined, tmpJobId: jobId, seedImageId }
  return isNotBlank(jobId) ? { image: undefined, jobId } : { image: imageUrl, jobId: undefined }
}

/** From here, because a lost chapter can only be looked for once this file has loaded. */
export { untilSettled }

const texts = ['name', 'plot', 'objective', 'openingSetting']
const makeChapter = creation<CocChapter, JsonMap>({
  kind: 'chapter',
  look: ({ roleId }) => everyPage((pageNum) => fetchChapterPage(String(roleId), pageNum)),
  isResult: sameTexts(...texts),
  tell: (cocChapter) => postAppEvent('addCocChapter', { cocChapter }),
  editor: ({ id, roleId = '', sort }) => {
    const args = { chapterIndex: sort, world_book_id: roleId, chapterId: id }
    return [`chapter ${id}`, () => nav.openRoute('/coc-world-book-chapter-edit', args)]
  },
  // Its author cannot delete a chapter that is there twice.
  isOther: (changes) => texts.every((name) => name in changes),
})
export function saveChapter(draft: CocChapterDraft, image?: ChosenImage): Promise<ApiResult<CocChapter | undefined>> {
  const request = draft.copy(imageRequest(image))
  return draft.id ? updateChapter(request) : makeChapter(request.toJson(), () => saveNewChapter(request), draft.draftId)
}
