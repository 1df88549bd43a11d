import { characterRecord, isCharacter } from '../characters/records.ts'
import { type Json, Refusal, type Viewer } from '../frame/users.ts'
import { isWorld, worldRecord } from '../worldbooks/records.ts'

export type Source = 'AI_ROLE' | 'WORLD_BOOK'
export const gone = { en: 'This no longer exists', zh: '该内容已不存在', ja: 'この作品はもうありません' }

export const sourceOf = (id: string): Source | undefined => (isCharacter(id) ? 'AI_ROLE' : isWorld(id) ? 'WORLD_BOOK' : undefined)

/** A character or a world, whichever the id names. */
export function contentRecord(viewer: Viewer, id: string, source?: Source): Json {
  const found = sourceOf(id)
  const record = found === 'AI_ROLE' ? characterRecord(viewer, id) : worldRecord(viewer, id)
  if (!found || !record || (source && source !== found)) throw new Refusal(1004, gone)
  return record
}
