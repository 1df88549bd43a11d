import { gone } from '../discovery/content.ts'
import { asList, filledText, integer, longInteger, object, optional, roleTypes, sources, text, texts, yesOrNo } from '../frame/checks.ts'
import { rest } from '../frame/rest.ts'
import { daysAgo, type Json, now, perUser, Refusal, type User, type Viewer } from '../frame/users.ts'
import { ownWorlds } from '../worldbooks/records.ts'
import { type Creation, characterRecord, firstGroupId, labelRecord, ownCharacters, publicCharacters, shelfOf } from './records.ts'

type Source = 'AI_ROLE' | 'WORLD_BOOK'
interface Group {
  id: string
  name: string
  source: Source
  roleType?: string | null
  visible: 'YES' | 'NO'
  sort: number
  time: string
}
const mostGroups = 8
const seeds = [
  { id: firstGroupId, name: 'Night shift', source: 'AI_ROLE', roleType: 'NORMAL', visible: 'YES', sort: 0, time: daysAgo(40) },
  { id: '9007199254741003', name: '潮', source: 'AI_ROLE', roleType: 'NORMAL', visible: 'NO', sort: 1, time: daysAgo(12) },
] satisfies Group[]
const groups = perUser((user): Group[] => (user.returning ? seeds.map((group) => ({ ...group })) : []))
let lastId = 9007199254742000n

const creationsOf = (user: User, source: Source): Creation[] => [...(source === 'AI_ROLE' ? ownCharacters : ownWorlds)(user).values()]

function groupRecord(viewer: Viewer, user: User, group: Group): Json {
  const members = creationsOf(user, group.source).filter(({ groupId }) => groupId === group.id)
  const faces = members.map(({ id }) => characterRecord(viewer, id)?.avatar).filter(Boolean)
  return {
    id: group.id,
    groupName: group.name,
    source: group.source,
    roleType: group.roleType ?? null,
    visible: group.visible,
    sort: group.sort,
    creationCount: members.length,
    latestAvatars: faces.at(-1) ?? '',
    createTime: group.time,
    updateTime: group.time,
    deleted: 'NO',
    version: 1,
  }
}

/** The invented users have a folder for each category in which they have several characters. */
function foldersOf(viewer: Viewer, userId: string, roleType: string | null | undefined): Json[] {
  const theirs = publicCharacters.filter(({ creator, sheet }) => creator === userId && (!roleType || !!sheet === (roleType === 'SANDBOX')))
  const shelves = Object.values(Object.groupBy(theirs, shelfOf)).filter((members) => members && members.length > 1)
  return shelves.flatMap((members, sort) => {
    const [first] = members ?? []
    if (!first || !members) return []
    return {
      id: shelfOf(first),
      groupName: labelRecord(viewer.language, first.category).name,
      source: 'AI_ROLE',
      roleType: roleType ?? null,
      visible: 'YES',
      sort,
      creationCount: members.length,
      latestAvatars: characterRecord(viewer, first.id)?.avatar,
    }
  })
}

const roleType = optional(roleTypes)
rest('GET', '/v1/group/list', { query: { source: sources, userId: optional(filledText), roleType } }, (viewer) => {
  const { query, user } = viewer
  if (query.userId && query.userId !== user.id) return query.source === 'AI_ROLE' ? foldersOf(viewer, query.userId, query.roleType) : []
  return groups(user)
    .filter((group) => group.source === query.source && (!query.roleType || group.roleType === query.roleType))
    .sort((a, b) => a.sort - b.sort)
    .map((group) => groupRecord(viewer, user, group))
})
rest('POST', '/v1/group/create', { body: { groupName: filledText, source: sources, roleType } }, (viewer) => {
  const { groupName, source, roleType } = viewer.body
  const own = groups(viewer.user)
  // A reply without an id means that there are too many groups.
  if (own.filter((group) => group.source === source).length >= mostGroups) return { sort: 0 }
  const group: Group = { id: String(++lastId), name: groupName, source, roleType, visible: 'YES', sort: own.length, time: now() }
  own.push(group)
  return groupRecord(viewer, viewer.user, group)
})
const change = object({ groupName: text, id: longInteger, sort: integer, visible: yesOrNo })
rest('PUT', '/v1/group/update', { bodyOf: change }, ({ user, body }) => {
  for (const { groupName, id, sort, visible } of Object.values(body) as {
    groupName: string
    id: bigint
    sort: number
    visible: 'YES' | 'NO'
  }[]) {
    const group = groups(user).find((group) => group.id === String(id))
    if (group) Object.assign(group, { name: groupName, sort, visible })
  }
})

function needCreation(user: User, source: Source, id: string): Creation {
  const creation = creationsOf(user, source).find((creation) => creation.id === id)
  if (!creation) throw new Refusal(1004, gone)
  return creation
}
const member = { roleId: filledText, source: sources }
rest('POST', '/v1/group/role', { body: { ...member, groupId: filledText }, multipart: true }, ({ user, body }) => {
  if (!groups(user).some(({ id }) => id === body.groupId)) throw new Refusal(1004, gone)
  needCreation(user, body.source, body.roleId).groupId = body.groupId
})
rest('DELETE', '/v1/group/role', { query: member }, ({ user, query }) => {
  needCreation(user, query.source, query.roleId).groupId = undefined
})
rest('DELETE', '/v1/group/batch', { query: { id: texts } }, ({ user, query }) => {
  const ids = asList(query.id)
  const own = groups(user)
  own.splice(0, own.length, ...own.filter(({ id }) => !ids.includes(id)))
  for (const creation of [...creationsOf(user, 'AI_ROLE'), ...creationsOf(user, 'WORLD_BOOK')])
    if (creation.groupId && ids.includes(creation.groupId)) creation.groupId = undefined
})
