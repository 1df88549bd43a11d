import { deleteWorldBook, fetchWorldBookDrafts } from '../creations/api'
import { AutoGenerateTarget } from '../records/enums'
import { WorldBookRecord, type WorldBookSaveRequest } from '../records/worldBook'
import { apiGet, apiPost } from '../service/api/ApiService'
import { recordOf, textData } from '../service/api/envelope'
import { everyPage, sendOnce } from '../service/api/sendOnce'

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

/** A new world, which stays a draft until its author publishes it. */
export const saveWorldBook = (request: WorldBookSaveRequest, draft: string | undefined) =>
  sendOnce({
    kind: 'world',
    says: { ...request.toJson(), title: request.name?.trim(), rules: request.mode },
    draft,
    send: () => apiPost('/v1/world/save', recordOf(WorldBookRecord), request.toJson()),
    look: () => everyPage(fetchWorldBookDrafts),
    isResult: ({ name, mode }, said) => name?.trim() === said.title && mode === said.rules,
    addsOne: true,
    remove: ({ id }) => deleteWorldBook(id),
  })
