import { type CreatorQuery, fetchCharacterPage } from '../../characters/api'
import type { CharacterRecord } from '../../records/character'
import type { CharacterMode, GroupSource } from '../../records/enums'
import type { WorldBookRecord } from '../../records/worldBook'
import type { PageData } from '../../service/api/envelope'
import type { ApiResult } from '../../service/api/result'
import type { BusEvents, BusEventType } from '../../service/events'
import { fetchWorldBookPage } from '../../worldbooks/lists/api'

export type Creation = CharacterRecord | WorldBookRecord

type Listen = <T extends BusEventType>(type: T, handle: (payload: BusEvents[T]) => void) => unknown
interface Listeners<C> {
  changed: (creation: C) => void
  added: () => void
}

/** What is particular to the characters of one mode, or to worlds. */
export interface CreationKind<C extends Creation> {
  source: Exclude<GroupSource, 'OTHER'>
  mode?: CharacterMode
  fetchPage: (pageNumber: number, query: CreatorQuery) => Promise<ApiResult<PageData<C>>>
  authorOf: (creation: C) => string | undefined
  follow: (listen: Listen, listeners: Listeners<C>) => void
}

export const worldBookKind: CreationKind<WorldBookRecord> = {
  source: 'WORLD_BOOK',
  fetchPage: fetchWorldBookPage,
  authorOf: ({ creator }) => creator.id,
  follow(listen, { changed, added }) {
    listen('worldBookUpdated', ({ worldBook }) => changed(worldBook))
    listen('worldBookCreated', added)
  },
}
export const characterKind = (mode: CharacterMode): CreationKind<CharacterRecord> => ({
  source: 'AI_ROLE',
  mode,
  fetchPage: (pageNumber, query) => fetchCharacterPage(pageNumber, { ...query, mode }),
  authorOf: ({ userId, creator }) => userId ?? creator?.id,
  follow(listen, { changed, added }) {
    listen('characterInfoChanged', ({ character }) => {
      if (character.isSandbox === (mode === 'SANDBOX')) changed(character)
    })
    listen('addEntity', added)
  },
})
