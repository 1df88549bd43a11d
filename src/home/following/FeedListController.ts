import type { FeedItem } from '../../records/favorites'
import type { UserRecord } from '../../records/user'
import type { ApiResult } from '../../service/api/result'
import { subscribeAppEvent } from '../../service/events'
import { PagedListController } from '../../ui/lists/PagedListController'
import { type FeedKind, fetchFeedPage } from './api'

/** What some people have published lately, of one kind. */
export class FeedListController extends PagedListController<FeedItem> {
  protected override readonly isSteady = true

  constructor(
    readonly kind: FeedKind,
    /** The ids of those people. */
    private readonly authors: () => Promise<ApiResult<readonly string[]>>,
  ) {
    super()
  }
  override onInit() {
    if (this.kind === 'WORLD_BOOK') {
      this.own(subscribeAppEvent('worldBookUpdated', ({ worldBook }) => this.update(worldBook.id, { worldBook })))
    } else {
      this.own(subscribeAppEvent('characterInfoChanged', ({ character }) => this.update(character.id, { character })))
      this.own(subscribeAppEvent('addEntity', () => void this.reload()))
    }
    this.own(subscribeAppEvent('blockOperations', ({ userInfo }) => this.dropWorksOf(userInfo)))
  }
  protected override async fetchPage(pageNumber: number) {
    const authors = await this.authors()
    if (authors.error) return authors
    const reply = await fetchFeedPage(pageNumber, this.kind, authors.data)
    if (reply.error) return reply
    const list = reply.data.list.filter(({ character, worldBook }) => (this.kind === 'WORLD_BOOK' ? worldBook : character))
    return { data: { ...reply.data, list } }
  }

  /** In place: the user may be far down. */
  reload = async () => {
    if (this.loaded) await this.refreshShownPages()
  }
  private update(id: string | undefined, work: Pick<FeedItem, 'character'> | Pick<FeedItem, 'worldBook'>) {
    const item = id && this.items.find(({ roleId }) => roleId === id)
    if (item) Object.assign(item, work)
  }
  private dropWorksOf({ id }: UserRecord) {
    if (id) for (const item of this.items.filter(({ user }) => user?.id === id)) this.removeItem(item)
  }
}
