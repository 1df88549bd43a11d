import { characterItem, publicCharacters } from '../characters/records.ts'
import { asList, numberText, optional, texts } from '../frame/checks.ts'
import { rest } from '../frame/rest.ts'
import type { Viewer } from '../frame/users.ts'

const itemOf = (viewer: Viewer, id: string) => characterItem(viewer, id)
const order = publicCharacters.map(({ id }) => id)

/** Never what is already on show; once everything has been, it begins again with what was seen longest ago. */
rest('GET', '/v1/recommend/home', { query: { excludeIds: optional(texts), limit: numberText } }, (viewer) => {
  const seen = asList(viewer.query.excludeIds)
  const limit = Number(viewer.query.limit)
  const unseen = order.filter((id) => !seen.includes(id))
  const again = seen.slice(0, Math.max(0, seen.length - 12)).filter((id) => order.includes(id))
  return [...unseen, ...again].slice(0, limit).map((id) => itemOf(viewer, id))
})
