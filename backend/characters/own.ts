import { filledText, optional, paged, roleTypes, sortTypes, visibilities } from '../frame/checks.ts'
import type { Words } from '../frame/language.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { type Json, Refusal, type User, userWithId, type Viewer } from '../frame/users.ts'
import { type Creation, characterRecord, findOwnCharacter, isOpenToOthers, ownCharacters, publicCharacters, shelfOf } from './records.ts'

export const unknownCharacter = { en: 'This character no longer exists', zh: '该角色已不存在', ja: 'このキャラクターはもういません' }
const notYours = { en: 'Only its author may do that', zh: '只有作者可以这样做', ja: '作者だけができます' }

export function ownedBy(user: User, found: Creation | undefined, unknown: Words): Creation {
  if (!found) throw new Refusal(1004, unknown)
  if (found.owner !== user.id) throw new Refusal(1001, notYours)
  return found
}
export const needOwn = ({ user }: Viewer, id = '') => ownedBy(user, findOwnCharacter(id), unknownCharacter)

const list = {
  ...paged,
  visible: optional(visibilities),
  userId: optional(filledText),
  aiRoleType: optional(roleTypes),
  groupId: optional(filledText),
  sortType: optional(sortTypes),
}
/** What one person made; without a person, what the user made. */
rest('GET', '/v1/ai/role/page', { query: list }, (viewer) => {
  const { visible, userId = viewer.user.id, aiRoleType, groupId, sortType } = viewer.query
  const mine = userId === viewer.user.id
  const author = userWithId(userId ?? '')
  const own = author ? [...ownCharacters(author).values()].filter((creation) => !groupId || (creation.groupId ?? '0') === groupId) : []
  const published = publicCharacters.filter((character) => character.creator === userId && (!groupId || shelfOf(character) === groupId))
  const records = [...own.reverse(), ...published]
    .map(({ id }) => characterRecord(viewer, id) as Json)
    .filter((record) => (!visible || record.visible === visible) && (!aiRoleType || record.aiRoleType === aiRoleType))
    .filter((record) => mine || isOpenToOthers(record))
  if (sortType === 'POPULAR') records.sort((a, b) => Number(b.heat) - Number(a.heat))
  return pageOf(records, viewer.query, (record) => record)
})
rest('DELETE', '/v1/ai/role/:id', {}, (viewer) => void ownCharacters(viewer.user).delete(needOwn(viewer, viewer.params.id).id))
