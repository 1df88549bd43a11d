import { deleteWorldBook, fetchWorldBookDrafts } from '../creations/api'
import { writeJson } from '../kit/json'
import { AutoGenerateTarget } from '../records/enums'
import { WorldBookRecord, type WorldBookSaveRequest } from '../records/worldBook'
import { apiGet, apiPost } from '../service/api/ApiService'
import { recordOf, textData } from '../service/api/envelope'
import { addedTo, everyPage, sendOnce } from '../service/api/sendOnce'

interface GenerateQuery {
  target: AutoGenerateTarget
  /** Names of the world's tags. */
  tags: readonly (string | undefined)[]
  storyContent?: string
  previousChapterId?: string
}
/** What the AI would write there. */
export const generateWorldBookText = ({ target, tags, storyContent, previousChapterId }: GenerateQuery) =>
  apiGet('/v1/world/generate', textData, {
    type: AutoGenerateTarget[target],
    tags: tags.join(','),
    storyContent: storyContent || undefined,
    previousChapterId,
  })

/** A new world, which stays a draft until its author publishes it. `form`: where it is written. */
export const saveWorldBook = (request: WorldBookSaveRequest, form: object) =>
  sendOnce({
    content: `world ${writeJson(request.toJson())}`,
    form,
    ...addedTo(
      () => everyPage(fetchWorldBookDrafts),
      ({ name, mode }) => name?.trim() === request.name?.trim() && mode === request.mode,
    ),
    send: () => apiPost('/v1/world/save', recordOf(WorldBookRecord), request.toJson()),
    remove: ({ id }) => deleteWorldBook(id),
  })
