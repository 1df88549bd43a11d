import { fetchWorldBookDrafts } from '../creations/api'
import { AutoGenerateTarget } from '../records/enums'
import { WorldBookRecord, type WorldBookSaveRequest } from '../records/worldBook'
import { apiGet, apiPost } from '../service/api/ApiService'
import { recordOf, textData } from '../service/api/envelope'
import { everyPage } from '../service/api/lists'
import { creation, sameTexts } from '../session/creations'
import { fetchStoryChapterPage, updateStoryChapter, updateWorldBook } from './edit/api'

interface GenerateQuery {
  target: AutoGenerateTarget
  /** Names of the world's tags. */
  tags: readonly (string | undefined)[]
  storyContent?: string
}
/** Lets the AI write one of the texts. */
export const generateWorldBookText = ({ target, tags, storyContent }: GenerateQuery) =>
  apiGet('/v1/world/generate', textData, {
    type: AutoGenerateTarget[target],
    tags: tags.join(','),
    storyContent: storyContent || undefined,
  })

const makeWorldBook = creation<WorldBookRecord, WorldBookSaveRequest>({
  kind: 'world',
  look: () => everyPage(fetchWorldBookDrafts),
  isResult: sameTexts('name', 'introduction', 'mode'),
  change: async ({ id = '' }, { name, introduction, labels, labelNames, jobId, chapter }, said) => {
    // The story that a world begins with is its first chapter.
    if (chapter?.content) {
      const { title = '', content } = chapter
      const { error, data } = await fetchStoryChapterPage(id, 1)
      const [first = chapter] = data?.list ?? []
      const reply = error ? { error } : await updateStoryChapter(first, { storyId: id, title, content })
      if (reply.error) return reply
    }
    // The back end takes a picture only once.
    return updateWorldBook({ id, name, introduction, labels, labelNames, jobId: jobId === said.jobId ? undefined : jobId })
  },
})
/** A new world, which stays a draft until its author publishes it. */
export const saveWorldBook = (request: WorldBookSaveRequest, draftId: string | undefined) =>
  makeWorldBook(request, () => apiPost('/v1/world/save', recordOf(WorldBookRecord), request.toJson()), draftId)
