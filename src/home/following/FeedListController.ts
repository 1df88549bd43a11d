import { UnblockedListController } from '../../people/blocking/UnblockedListController'
import type { FeedItem } from '../../records/favorites'
import type { ApiResult } from '../../service/api/result'
import { type FeedKind, fetchFeedPage } from './api'

/** What some people have published lately, of one kind. */
export class FeedListController extends UnblockedListController<FeedItem> {
  override readonly rereadAfter = ['addEntity', 'unblockOperations'] as const

  constructor(
    readonly kind: FeedKind,
    /** The ids of those people. */
    private readonly authors: () => Promise<ApiResult<readonly string[]>>,
  ) {
    super()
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
