import { filledText, genders, listOf, numberText, oneOf, optional, paged, text } from '../frame/checks.ts'
import { page, rest } from '../frame/rest.ts'
import { everyUser, type Json, now, Refusal, type Viewer } from '../frame/users.ts'
import { people, personById } from '../world/people.ts'
import { userRecord } from './records.ts'
import { followedBy, followersOf, followsMe, iFollow, isKnownPerson, relationsOf } from './relations.ts'

const nobody = { en: 'This user does not exist', zh: '用户不存在', ja: 'ユーザーが見つかりません' }
const self = { en: 'That is you', zh: '这是你自己', ja: 'それはあなた自身です' }
function needOther(viewer: Viewer, id: string | undefined): string {
  if (!id || !isKnownPerson(id)) throw new Refusal(1004, nobody)
  if (id === viewer.user.id) throw new Refusal(1001, self)
  return id
}

rest('GET', '/v1/user', {}, (viewer) => userRecord(viewer, viewer.user.id))

const profile = {
  nickname: optional(text),
  gender: optional(genders),
  avatar: optional(text),
  intro: optional(text),
  preferredGender: optional(oneOf('MALE', 'FEMALE', 'ALL')),
  preferredCategoryIds: optional(listOf(filledText)),
  aiRolePreferredIds: optional(listOf(filledText)),
  chatModel: optional(oneOf('GEMINI_20_FLASH', 'GEMINI_25_FLASH_LITE')),
}
rest('PUT', '/v1/user', { body: profile }, (viewer) => {
  const { preferredCategoryIds, aiRolePreferredIds, ...plain } = viewer.body
  const changed: Json = { ...plain, preferredCategory: preferredCategoryIds, aiRolePreferred: aiRolePreferredIds }
  for (const [key, value] of Object.entries(changed)) if (value != null) viewer.user.record[key] = value
  viewer.user.record.updateTime = now()
  return userRecord(viewer, viewer.user.id)
})

rest('GET', '/v1/user/page', { query: { ...paged, nickname: text } }, (viewer) => {
  const wanted = viewer.query.nickname.trim().toLowerCase()
  const found = [...people.map((person) => [person.id, person.nickname] as const), ...[...everyUser()].map(nameOf)]
  const ids = found.filter(([id, name]) => id !== viewer.user.id && wanted && name.toLowerCase().includes(wanted)).map(([id]) => id)
  return page(
    ids.map((id) => userRecord(viewer, id)),
    viewer.query,
  )
})
const nameOf = ({ id, record }: { id: string; record: Json }) => [id, String(record.nickname)] as const

rest('GET', '/v1/user/:id', {}, (viewer) => {
  const record = userRecord(viewer, viewer.params.id as string)
  if (!record) throw new Refusal(1004, nobody)
  return record
})

rest('POST', '/v1/follow/:id', {}, (viewer) => {
  const id = needOther(viewer, viewer.params.id)
  relationsOf(viewer.user).follows.add(id)
  return userRecord(viewer, id)
})
rest('DELETE', '/v1/follow/:id', {}, (viewer) => {
  const id = needOther(viewer, viewer.params.id)
  relationsOf(viewer.user).follows.delete(id)
  return userRecord(viewer, id)
})
rest('GET', '/v1/follow/follow/:id/status', {}, ({ user, params }) => {
  const id = params.id as string
  const isIFollowHim = iFollow(user, id)
  const isHeFollowMe = followsMe(user, id)
  return { isIFollowHim, isHeFollowMe, isMutualFollow: isIFollowHim && isHeFollowMe }
})

// FOLLOWERS are those whom the person follows, FOLLOWEES those who follow the person.
const lists = { ...paged, type: oneOf('FOLLOWERS', 'FOLLOWEES', 'MUTUAL'), userId: optional(filledText) }
rest('GET', '/v1/follow/page', { query: lists }, (viewer) => {
  const { user: me, query } = viewer
  const id = query.userId ?? me.id
  const followed = followedBy(me, id)
  const followers = followersOf(me, id)
  const ids = { FOLLOWERS: followed, FOLLOWEES: followers, MUTUAL: followed.filter((other) => followers.includes(other)) }[query.type]
  return page(
    ids.map((other) => ({
      ifollowHim: iFollow(me, other) ? 'YES' : 'NO',
      mutualFollow: iFollow(me, other) && followsMe(me, other) ? 'YES' : 'NO',
      creationCount: other.length % 9,
      socialCount: followersOf(me, other).length,
      user: userRecord(viewer, other),
    })),
    query,
  )
})

rest('POST', '/v1/block', { body: { toUserId: filledText }, multipart: true }, (viewer) => {
  const id = needOther(viewer, viewer.body.toUserId)
  const { blocks, follows, followers } = relationsOf(viewer.user)
  blocks.set(id, now())
  follows.delete(id)
  followers.delete(id)
})
rest('DELETE', '/v1/block/:id', {}, ({ user, params }) => void relationsOf(user).blocks.delete(params.id as string))
rest('GET', '/v1/block/page', { query: { pageNum: numberText, pageSize: numberText } }, (viewer) => {
  const blocked = [...relationsOf(viewer.user).blocks].reverse()
  return page(
    blocked.map(([id, time]) => ({
      id: `b-${id}`,
      toUserId: id,
      user: userRecord(viewer, id),
      createTime: time,
      updateTime: time,
      deleted: 'NO',
      version: 1,
    })),
    viewer.query,
  )
})

/** The followed users who have published something. */
rest('GET', '/v1/feed/user/list', {}, (viewer) =>
  [...relationsOf(viewer.user).follows].filter((id) => personById.has(id)).map((id) => userRecord(viewer, id)),
)
