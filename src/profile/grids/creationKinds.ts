import { type CreatorQuery, fetchCharacterPage } from '../../characters/api'
import { fetchWorldBookPage } from '../../creations/api'
import { CharacterRecord } from '../../records/character'
import type { CharacterMode, GroupSource } from '../../records/enums'
import { WorldBookRecord } from '../../records/worldBook'
import type { PageData } from '../../service/api/envelope'
import type { ApiResult } from '../../service/api/result'
import type { HeldRecord } from '../../service/heldRecords'

export type Creation = CharacterRecord | WorldBookRecord

/** What is particular to the characters of one mode, or to worlds. */
export interface CreationKind<C extends Creation> {
  source: Exclude<GroupSource, 'OTHER'>
  mode?: CharacterMode
  fetchPage: (pageNumber: number, query: CreatorQuery) => Promise<ApiResult<PageData<C>>>
  authorOf: (creation: C) => string | undefined
  includes: (record: HeldRecord) => record is C
}

export const worldBookKind: CreationKind<WorldBookRecord> = {
  source: 'WORLD_BOOK',
  fetchPage: fetchWorldBookPage,
  authorOf: ({ creator }) => creator.id,
  includes: (record) => record instanceof WorldBookRecord,
}
export const characterKind = (mode: CharacterMode): CreationKind<CharacterRecord> => ({
  source: 'AI_ROLE',
  mode,
  fetchPage: (pageNumber, query) => fetchCharacterPage(pageNumber, { ...query, mode }),
  authorOf: ({ userId, creator }) => userId ?? creator?.id,
  includes: (record): record is CharacterRecord => record instanceof CharacterRecord && record.isSandbox === (mode === 'SANDBOX'),
})
