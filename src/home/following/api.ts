import type { CharacterMode } from '../../records/enums'
import { FeedItem } from '../../records/favorites'
import { UserRecord } from '../../records/user'
import { apiGet } from '../../service/api/ApiService'
import { listOfRecords, pageOf } from '../../service/api/envelope'

export type FeedKind = 'WORLD_BOOK' | CharacterMode

/** The followed users who have published something lately. */
export const fetchFeedUserList = () => apiGet('/v1/feed/user/list', listOfRecords(UserRecord))

export const fetchFeedPage = (pageNum: number, kind: FeedKind, userIds: readonly string[]) =>
  apiGet('/v1/feed/page', pageOf(FeedItem), {
    pageNum: String(pageNum),
    pageSize: '10',
    ...(kind === 'WORLD_BOOK' ? { source: 'WORLD_BOOK' } : { source: 'AI_ROLE', roleType: kind }),
    userIds,
  })
