import type { UserRelation } from '../../records/user'
import { PagedListController } from '../../ui/lists/PagedListController'
import { fetchBlockPage } from './api'
import { setUserBlocked } from './blocks'

/**
 * The people whom the user has blocked. Those who are unblocked stay in the list until it is loaded again, so that they can
 * be blocked again.
 */
export class BlockListController extends PagedListController<UserRelation> {
  override readonly rereadUnseenAfter = ['blockOperations', 'unblockOperations'] as const

  override onInit() {
    void this.loadOnce()
  }
  protected override fetchPage(pageNumber: number) {
    return fetchBlockPage(pageNumber)
  }
  protected override idOf({ user }: UserRelation) {
    return user?.id ?? ''
  }
  toggle = async ({ user, isBlocked }: UserRelation) => {
    if (user) await setUserBlocked(user, !isBlocked)
  }
}
