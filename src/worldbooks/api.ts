import { fetchWorldBookDrafts } from '../creations/api'
import type { JsonMap } from '../kit/json'
import { AutoGenerateTarget } from '../records/enums'
import { WorldBookRecord, type WorldBookSaveRequest } from '../records/worldBook'
import { apiGet, apiPost } from '../service/api/ApiService'
import { recordOf, textData } from '../service/api/envelope'
import { everyPage } from '../service/api/sendOnce'
import { creation, sameTexts } from '../session/creations'
import { openWorldBookEditor } from './openers'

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

const makeWorldBook = creation<WorldBookRecord, JsonMap>({
  kind: 'world',
  look: () => everyPage(fetchWorldBookDrafts),
  isResult: sameTexts('name', 'introduction', 'mode'),
  editor: (made, changes) => {
    changes.tags = changes['tags.chosen']
    return [`world ${made.id}`, () => openWorldBookEditor(made)]
  },
  // The story is not written in the world's editor.
  isOther: (changes) => 'content' in changes,
  replacesForm: true,
})
/** A new world, which stays a draft until its author publishes it. */
export const saveWorldBook = (request: WorldBookSaveRequest, draftId: string | undefined) =>
  makeWorldBook(request.toJson(), () => apiPost('/v1/world/save', recordOf(WorldBookRecord), request.toJson()), draftId)
