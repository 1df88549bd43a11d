import { AutoGenerateTarget } from '../records/enums'
import { WorldBookRecord, type WorldBookSaveRequest } from '../records/worldBook'
import { apiGet, apiPost } from '../service/api/ApiService'
import { recordOf, textData } from '../service/api/envelope'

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

/** A new world, which stays a draft until its author publishes it. */
export const saveWorldBook = (request: WorldBookSaveRequest) => apiPost('/v1/world/save', recordOf(WorldBookRecord), request.toJson())
