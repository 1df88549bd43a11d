import { publicCharacters } from '../characters/records.ts'
import { asList, optional, paged, roleTypes, sources, texts } from '../frame/checks.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { daysAgo, hash } from '../frame/users.ts'
import { blockStateOf } from '../people/relations.ts'
import { publicWorlds } from '../worldbooks/records.ts'
import { contentRecord } from './content.ts'

/** Days since it was published. */
const ageOf = (id: string) => (hash(id) % 600) / 20

const feed = { ...paged, source: sources, userIds: optional(texts), roleType: optional(roleTypes) }
rest('GET', '/v1/feed/page', { query: feed }, (viewer) => {
  const { source, userIds, roleType } = viewer.query
  const authors = new Set(asList(userIds).filter((id) => blockStateOf(viewer.user, id) === 'NORMAL'))
  const news =
    source === 'WORLD_BOOK'
      ? publicWorlds.filter(({ creator }) => authors.has(creator))
      : publicCharacters.filter(({ creator, sheet }) => authors.has(creator) && (!roleType || (roleType === 'SANDBOX') === !!sheet))
  const ids = news.map(({ id }) => id).sort((a, b) => ageOf(a) - ageOf(b))
  return pageOf(ids, viewer.query, (id) => {
    const record = contentRecord(viewer, id)
    const time = daysAgo(ageOf(id))
    return {
      id: `feed-${id}`,
      roleId: id,
      source,
      user: record.creator,
      roleUserId: record.userId,
      accessoryMap: record,
      createTime: time,
      updateTime: time,
      deleted: 'NO',
    }
  })
})
