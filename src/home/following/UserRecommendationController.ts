import type { UserRecord } from '../../records/user'
import { AppController } from '../../session/AppController'
import { TabController } from '../../ui/panels/TabController'
import { FeedListController } from './FeedListController'

/** What one person has published lately. */
export class UserRecommendationController extends AppController {
  readonly lists = (['NORMAL', 'WORLD_BOOK', 'SANDBOX'] as const).map((kind) =>
    this.child(new FeedListController(kind, async () => ({ data: [this.user.id ?? ''] }))),
  )
  readonly tabs = new TabController(this.lists.length, (_, index) => void this.lists[index]?.loadOnce())

  constructor(readonly user: UserRecord) {
    super()
  }
}
