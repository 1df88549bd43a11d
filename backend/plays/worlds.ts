import type { Json } from '../frame/users.ts'
import { worldById } from '../world/worlds/index.ts'
import type { Plot } from '../world/worlds/plots/types.ts'
import type { World } from '../world/worlds/types.ts'

/** A world as the host knows it. Worlds of users are told with their own texts. */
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

const asWritten = (text: unknown) => ({ en: String(text), zh: String(text), ja: String(text) })
/** What can be found in a chapter that a user wrote. */
export function writtenPlot({ openingSetting, chapterLocations }: Json): Plot {
  const places = chapterLocations as Json[]
  const cluesAt = ({ clue }: Json, place: number) =>
    (JSON.parse(String(clue ?? '[]')) as Json[]).map(({ linkIds, name, acquisitionMethod, content, isCoreClue }) => ({
      id: String(linkIds),
      place,
      name: asWritten(name),
      lead: asWritten(acquisitionMethod),
      content: asWritten(content),
      isCore: isCoreClue === true,
    }))
  return {
    opening: asWritten(openingSetting),
    places: places.map(({ name, setting }) => ({ name: asWritten(name), setting: asWritten(setting) })),
    clues: places.flatMap(cluesAt),
  }
}
