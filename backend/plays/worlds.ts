import type { Json } from '../frame/users.ts'
import { worldById } from '../world/worlds/index.ts'
import type { World } from '../world/worlds/types.ts'

/** A world as the one who leads the game knows it. Those that users wrote are told from their own words. */
export function playedWorld(record: Json): World {
  const known = worldById.get(record.id as string)
  if (known) return known
  const { id, mode, introduction, openingSetting, cocChapterCount, aiRole } = record
  const telling = { more: String(introduction ?? ''), opening: String(openingSetting || introduction || record.name || '') }
  return {
    id: String(id),
    mode: mode === 'COC' ? 'COC' : 'DND',
    labels: [],
    creator: '',
    narrator: '',
    heat: 0,
    cast: ((aiRole as Json[] | undefined) ?? []).map((role) => String(role.id)),
    chapters: cocChapterCount ? String(cocChapterCount) : undefined,
    en: telling,
    zh: telling,
    ja: telling,
  }
}
