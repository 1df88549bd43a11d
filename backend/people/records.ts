import { inLanguage } from '../frame/language.ts'
import { daysAgo, hash, type Json, type User, userWithId, type Viewer } from '../frame/users.ts'
import { personById } from '../world/people.ts'
import { avatarAddress } from '../world/pictures.ts'
import { blockStateOf, followedBy, followersOf, iFollow } from './relations.ts'

const flag = (on: boolean) => (on ? 'YES' : 'NO')

/** `followerCount` counts those whom the person follows, `followeeCount` those who follow the person. */
const summary = (me: User, id: string, heat: number, connections: number) => ({
  connectCount: connections,
  followerCount: followedBy(me, id).length,
  followeeCount: followersOf(me, id).length,
  heatCount: heat,
})

export function userRecord({ user: me, language, site }: Viewer, id: string): Json | null {
  const relation = () => ({ following: flag(iFollow(me, id)), blockState: blockStateOf(me, id) })
  const user = userWithId(id)
  if (user) {
    const counts = summary(me, id, Number(user.record.heat), user.returning ? 12 : 0)
    if (user.id === me.id) return { ...user.record, summary: counts }
    const { nickname, gender, avatar, intro, heat, shortId, createTime, updateTime, deleted, version } = user.record
    return { id, nickname, gender, avatar, intro, heat, shortId, createTime, updateTime, deleted, version, ...relation(), summary: counts }
  }
  const person = personById.get(id)
  if (!person) return null
  return {
    id,
    shortId: String(10_000_000 + (hash(id) % 89_999_999)),
    nickname: person.nickname,
    gender: person.sex,
    avatar: avatarAddress(site, person.picture),
    intro: inLanguage(language, person.intro),
    createTime: daysAgo(200 + (hash(id) % 400)),
    updateTime: daysAgo(1),
    deleted: 'NO',
    version: 3,
    heat: person.heat,
    ...relation(),
    summary: summary(me, id, person.heat, 20 + (hash(id) % 300)),
  }
}
