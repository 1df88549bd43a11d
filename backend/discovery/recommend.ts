import { characterItem, offeredTo, publicCharacters } from '../characters/records.ts'
import { asList, numberText, optional, texts } from '../frame/checks.ts'
import { rest } from '../frame/rest.ts'
import { hash, type User } from '../frame/users.ts'
import { characterById, spread } from '../world/characters/index.ts'
import { worldById } from '../world/worlds/index.ts'
import { publicWorlds, worldItem } from '../worldbooks/records.ts'

const everything = spread(
  publicCharacters.filter(({ id }) => id !== 'the-understudy').map(({ id }) => id),
  publicWorlds.map(({ id }) => id),
)

/** What the user has said to like. */
function isPreferred({ record }: User, id: string): boolean {
  const { preferredGender, preferredCategory, aiRolePreferred } = record as Record<string, string | string[]>
  const character = characterById.get(id)
  if (!character) return !!worldById.get(id)?.labels.some((label) => preferredCategory?.includes(label))
  return !!aiRolePreferred?.includes(character.category) && (preferredGender === 'ALL' || preferredGender === character.sex)
}

/** Leaves out what the app already shows. Once everything was shown, it begins again with the oldest. */
rest('GET', '/v1/recommend/home', { query: { excludeIds: optional(texts), limit: numberText } }, (viewer) => {
  const seen = asList(viewer.query.excludeIds)
  // Everybody starts at a place of their own.
  const start = hash(viewer.user.id) % everything.length
  const offered = everything.filter((id) => {
    const { creator } = characterById.get(id) ?? worldById.get(id) ?? { creator: '' }
    return offeredTo(viewer)({ creator })
  })
  const unseen = [...offered.slice(start), ...offered.slice(0, start)].filter((id) => !seen.includes(id))
  const preferred = unseen.filter((id) => isPreferred(viewer.user, id))
  const others = unseen.filter((id) => !preferred.includes(id))
  const again = seen.slice(0, Math.max(0, seen.length - 12)).filter((id) => offered.includes(id))
  return [...preferred, ...others, ...again]
    .slice(0, Number(viewer.query.limit))
    .map((id) => characterItem(viewer, id) ?? worldItem(viewer, id))
})
