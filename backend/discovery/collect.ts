import { characterRecord, favourites } from '../characters/records.ts'
import { filledText, optional, paged, roleTypes, sources } from '../frame/checks.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { type Json, now, type Viewer } from '../frame/users.ts'
import { contentRecord, sourceOf } from './content.ts'

const kind = optional(roleTypes)

function favouriteRecord(viewer: Viewer, id: string, time = now()): Json {
  const record = contentRecord(viewer, id)
  return {
    id: `f-${id}`,
    roleId: id,
    source: sourceOf(id),
    aiRoleType: record.aiRoleType ?? null,
    accessoryMap: record,
    createTime: time,
    updateTime: time,
    deleted: 'NO',
    version: 1,
  }
}

rest('POST', '/v1/collect', { body: { roleId: filledText, source: sources, aiRoleType: kind } }, (viewer) => {
  const { roleId, source } = viewer.body
  contentRecord(viewer, roleId, source)
  favourites(viewer.user).set(roleId, now())
  return favouriteRecord(viewer, roleId)
})
rest('DELETE', '/v1/collect/batch', { query: { ids: filledText, source: sources } }, ({ user, query }) => {
  for (const id of query.ids.split(',')) favourites(user).delete(id)
})
rest('DELETE', '/v1/collect/:id', {}, (viewer) => {
  const id = viewer.params.id as string
  favourites(viewer.user).delete(id)
  return favouriteRecord(viewer, id)
})
rest('GET', '/v1/collect/page', { query: { ...paged, source: sources, aiRoleType: kind } }, (viewer) => {
  const { source, aiRoleType } = viewer.query
  const kept = [...favourites(viewer.user)]
    .reverse()
    .filter(([id]) => sourceOf(id) === source && (!aiRoleType || characterRecord(viewer, id)?.aiRoleType === aiRoleType))
  return pageOf(kept, viewer.query, ([id, time]) => favouriteRecord(viewer, id, time))
})
