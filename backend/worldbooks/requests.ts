import { ownedBy } from '../characters/own.ts'
import { isOpenToOthers, isPublished, labelRecord, offeredTo } from '../characters/records.ts'
import { filledText, optional, paged, sortTypes, text, visibilities, worldModes } from '../frame/checks.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { hash, type Json, Refusal, userWithId, type Viewer } from '../frame/users.ts'
import { worldLabels } from '../world/labels.ts'
import type { World } from '../world/worlds/types.ts'
import { aboutWorld, findOwnWorld, ownWorlds, publicWorlds, worldRecord } from './records.ts'

const unknownWorld = { en: 'This world no longer exists', zh: '该世界书已不存在', ja: 'このワールドブックはもうありません' }
const mode = optional(worldModes)

rest('GET', '/v1/world/:id', {}, (viewer) => {
  const record = worldRecord(viewer, viewer.params.id as string)
  if (!record) throw new Refusal(1004, unknownWorld)
  return record
})
const write = (viewer: Viewer) => (world: World) => worldRecord(viewer, world.id)
const byHeat = (a: World, b: World) => b.heat - a.heat
const byAge = (a: World, b: World) => (hash(a.id) % 70) - (hash(b.id) % 70)

const sorted = { ...paged, sortType: optional(sortTypes), aiRoleType: mode }
rest('GET', '/v1/world/recommend', { query: sorted }, (viewer) => {
  const { sortType, aiRoleType } = viewer.query
  const found = publicWorlds.filter(offeredTo(viewer)).filter((world) => !aiRoleType || world.mode === aiRoleType)
  return pageOf(sortType ? found.sort(sortType === 'LATEST' ? byAge : byHeat) : found, viewer.query, write(viewer))
})
rest('GET', '/v1/world/page/category', { query: { ...paged, categoryId: optional(text), mode } }, (viewer) => {
  const { categoryId, mode } = viewer.query
  const found = publicWorlds
    .filter(offeredTo(viewer))
    .filter((world) => (!categoryId || world.labels.includes(categoryId)) && (!mode || world.mode === mode))
  return pageOf(found.sort(byHeat), viewer.query, write(viewer))
})
rest('GET', '/v1/world/keyword', { query: { ...paged, name: filledText } }, (viewer) => {
  const wanted = viewer.query.name.trim().toLowerCase()
  const found = publicWorlds.filter((world) => {
    const { name, introduction } = aboutWorld(viewer.language, world)
    return [name, introduction, world.id.replaceAll('-', ' ')].some((part) => part.toLowerCase().includes(wanted))
  })
  const own = [...ownWorlds(viewer.user).keys()]
    .map((id) => worldRecord(viewer, id) as Json)
    .filter((record) => isPublished(record) && `${record.name} ${record.introduction}`.toLowerCase().includes(wanted))
  return pageOf([...own, ...found.map(write(viewer))], viewer.query, (record) => record)
})
rest('GET', '/v1/world/label/list', {}, ({ language }) => worldLabels.map(({ id }) => labelRecord(language, id)))

// What the user wrote.

rest('GET', '/v1/world/draft', { query: paged }, (viewer) => {
  const drafts = [...ownWorlds(viewer.user).values()]
    .map(({ id }) => worldRecord(viewer, id) as Json)
    .filter(({ draft }) => draft === 'YES')
    // If two have the same time, the one that was created last comes first.
    .reverse()
    .sort((a, b) => String(b.updateTime).localeCompare(String(a.updateTime)))
  return pageOf(drafts, viewer.query, (record) => record)
})
const own = { ...paged, userId: filledText, visible: optional(visibilities), groupId: optional(filledText), sortType: sorted.sortType }
rest('GET', '/v1/world/page', { query: own }, (viewer) => {
  const { userId, visible, groupId, sortType } = viewer.query
  const mine = userId === viewer.user.id
  const author = userWithId(userId)
  const written = author ? [...ownWorlds(author).values()].filter((world) => !groupId || (world.groupId ?? '0') === groupId) : []
  const published = publicWorlds.filter((world) => world.creator === userId)
  const records = [...written, ...published]
    .map(({ id }) => worldRecord(viewer, id) as Json)
    .filter((record) => record.draft !== 'YES' && (!visible || record.visible === visible) && (mine || isOpenToOthers(record)))
  if (sortType === 'POPULAR') records.sort((a, b) => Number(b.heat) - Number(a.heat))
  return pageOf(records, viewer.query, (record) => record)
})
export const needOwn = ({ user }: Viewer, id = '') => ownedBy(user, findOwnWorld(id), unknownWorld)
rest('DELETE', '/v1/world/:id', {}, (viewer) => void ownWorlds(viewer.user).delete(needOwn(viewer, viewer.params.id).id))
