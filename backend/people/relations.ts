import { everyUser, perUser, type User, userWithId } from '../frame/users.ts'
import { people, personById } from '../world/people.ts'

interface Relations {
  follows: Set<string>
  followers: Set<string>
  blocks: Map<string, string>
}
/** What this user has changed. The invented people react to each user separately. */
export const relationsOf = perUser<Relations>((user) =>
  user.returning
    ? {
        follows: new Set(['p-tamsin', 'p-haru', 'p-moyu', 'p-bex']),
        followers: new Set(['p-haru', 'p-moyu', 'p-jonah', 'p-vesper', 'p-greta']),
        blocks: new Map(),
      }
    : { follows: new Set(), followers: new Set(['p-jonah']), blocks: new Map() },
)

export const isKnownPerson = (id: string) => personById.has(id) || !!userWithId(id)

export const iFollow = (me: User, id: string) => relationsOf(me).follows.has(id)
export function followsMe(me: User, id: string) {
  const other = userWithId(id)
  return other ? relationsOf(other).follows.has(me.id) : relationsOf(me).followers.has(id)
}
export function blockStateOf(me: User, id: string): 'NORMAL' | 'BLOCK' | 'BLOCKED' {
  if (relationsOf(me).blocks.has(id)) return 'BLOCK'
  const other = userWithId(id)
  if (other ? relationsOf(other).blocks.has(me.id) : personById.get(id)?.block) return 'BLOCKED'
  return 'NORMAL'
}

/** Ids of those whom this person follows, and of those who follow this person, as `me` sees it. */
export function followedBy(me: User, id: string): string[] {
  const user = userWithId(id)
  if (user) return [...relationsOf(user).follows]
  return [...(personById.get(id)?.follows ?? []), ...(relationsOf(me).followers.has(id) ? [me.id] : [])]
}
export function followersOf(me: User, id: string): string[] {
  const user = userWithId(id)
  const fans = people.filter((person) => person.follows.includes(id)).map((person) => person.id)
  if (!user) return [...fans, ...(iFollow(me, id) ? [me.id] : [])]
  const users = [...everyUser()].filter((other) => iFollow(other, id))
  return [...relationsOf(user).followers, ...users.map((other) => other.id)]
}
