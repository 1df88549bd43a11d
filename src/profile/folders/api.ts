import type { CharacterMode, GroupSource } from '../../records/enums'
import { CreationGroup, GroupUpdate } from '../../records/folders'
import { apiDelete, apiGet, apiPost, apiPut } from '../../service/api/ApiService'
import { listOfRecords, noData, recordOf } from '../../service/api/envelope'
import { isAmong, removeOnce } from '../../service/api/removeOnce'
import { mapData } from '../../service/api/result'
import { creation, sameTexts } from '../../session/creations'

interface GroupQuery {
  /** Without it, the signed-in user's. */
  userId?: string
  /** For folders of characters only. */
  roleType?: CharacterMode
}
const roleTypeFor = (source: GroupSource, roleType?: CharacterMode) => (source === 'AI_ROLE' ? roleType : undefined)

export const fetchGroupList = (source: GroupSource, { userId, roleType }: GroupQuery = {}) =>
  mapData(
    apiGet('/v1/group/list', listOfRecords(CreationGroup), { source, userId, roleType: roleTypeFor(source, roleType) }),
    // The back end may still have them as they were before the user has moved one.
    (groups) => groups.toSorted((one, other) => one.sort - other.sort),
  )

interface NewGroup {
  groupName: string
  source: GroupSource
  roleType?: CharacterMode
}
const makeGroup = creation<CreationGroup, NewGroup>({
  kind: 'folder',
  look: ({ source, roleType }) => fetchGroupList(source, { roleType }),
  isResult: sameTexts('groupName'),
  change: (group, { groupName }) => {
    const renamed = group.copy({ groupName })
    return mapData(updateGroups([renamed]), () => renamed)
  },
})
/** A reply without an id means that the user has reached the limit of folders. */
export const createGroup = ({ groupName, source, roleType }: NewGroup, draftId?: string) => {
  const group = { groupName, source, roleType: roleTypeFor(source, roleType) }
  return makeGroup(group, () => apiPost('/v1/group/create', recordOf(CreationGroup), group), draftId)
}

export const updateGroups = (groups: readonly CreationGroup[]) =>
  apiPut(
    '/v1/group/update',
    noData,
    groups.map((group) => GroupUpdate.fromGroup(group).toJson()),
  )
/** Deletes folders, but not the creations inside. */
export const deleteGroups = (ids: readonly string[], source: GroupSource) =>
  removeOnce(
    () => apiDelete('/v1/group/batch', noData, { id: ids }),
    () => isAmong(fetchGroupList(source), ...ids),
  )

const placeOf = (roleId: string, groupId: string) => ({ change: { of: `folder of ${roleId}`, sets: { groupId } } })
export function addToGroup(roleId: string, groupId: string, source: GroupSource) {
  const form = new FormData()
  for (const [name, value] of Object.entries({ roleId, groupId, source })) form.append(name, value)
  return apiPost('/v1/group/role', noData, form, placeOf(roleId, groupId))
}
export const removeFromGroup = (roleId: string, source: GroupSource) =>
  apiDelete('/v1/group/role', noData, { roleId, source }, placeOf(roleId, ''))
