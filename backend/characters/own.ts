import { filledText, oneOf, optional, paged } from '../frame/checks.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { type Json, Refusal, type Viewer } from '../frame/users.ts'
import { type Creation, characterRecord, findOwnCharacter, ownCharacters, publicCharacters, shelfOf } from './records.ts'

const gone = { en: 'This character no longer exists', zh: '该角色已不存在', ja: 'このキャラクターはもういません' }
const notYours = { en: 'Only its author may do that', zh: '只有作者可以这样做', ja: '作者だけができます' }

export function needOwn({ user }: Viewer, id: string | undefined): Creation {
  const found = findOwnCharacter(id as string)
  if (!found) throw new Refusal(1004, gone)
  if (found.owner !== user.id) throw new Refusal(1001, notYours)
  return found
}

const list = {
  ...paged,
  visible: optional(oneOf('YES', 'NO', 'NULL')),
  userId: optional(filledText),
  aiRoleType: optional(oneOf('NORMAL', 'SANDBOX')),
  groupId: optional(filledText),
  sortType: optional(oneOf('LATEST', 'POPULAR')),
}
/** What one person made; without a person, what the user made. */
rest('GET', '/v1/ai/role/page', { query: list }, (viewer) => {
  const { visible, userId = viewer.user.id, aiRoleType, groupId, sortType } = viewer.query
  const mine = userId === viewer.user.id
  const own = mine ? [...ownCharacters(viewer.user).values()].filter((creation) => !groupId || (creation.groupId ?? '0') === groupId) : []
  const published = publicCharacters.filter((character) => character.creator === userId && (!groupId || shelfOf(character) === groupId))
  const records = [...own.reverse(), ...published]
    .map(({ id }) => characterRecord(viewer, id) as Json)
    .filter((record) => (!visible || record.visible === visible) && (!aiRoleType || record.aiRoleType === aiRoleType))
    .filter((record) => mine || record.visible === 'YES')
  if (sortType === 'POPULAR') records.sort((a, b) => Number(b.heat) - Number(a.heat))
  return pageOf(records, viewer.query, (record) => record)
})
rest('DELETE', '/v1/ai/role/:id', {}, (viewer) => void ownCharacters(viewer.user).delete(needOwn(viewer, viewer.params.id).id))
