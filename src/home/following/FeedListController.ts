import type { FeedItem } from '../../records/favorites'
import { UserRecord } from '../../records/user'
import type { ApiResult } from '../../service/api/result'
import type { HeldRecord } from '../../service/heldRecords'
import { PagedListController } from '../../ui/lists/PagedListController'
import { type FeedKind, fetchFeedPage } from './api'

/** What some people have published lately, of one kind. */
export class FeedListController extends PagedListController<FeedItem> {
  override readonly rereadAfter = ['addEntity', 'unblockOperations'] as const

  constructor(
    readonly kind: FeedKind,
    /** The ids of those people. */
    private readonly authors: () => Promise<ApiResult<readonly string[]>>,
  ) {
    super()
  }
  protected override belongs(record: HeldRecord) {
    return record instanceof UserRecord && record.blockState === 'BLOCK' ? false : undefined
  }
  protected override async fetchPage(pageNumber: number) {
    const authors = await this.authors()
    if (authors.error) return authors
    const reply = await fetchFeedPage(pageNumber, this.kind, authors.data)
    if (reply.error) return reply
    const list = reply.data.list.filter(({ character, worldBook }) => (this.kind === 'WORLD_BOOK' ? worldBook : character))
    return { data: { ...reply.data, list } }
  }
}
