import type { UserRelation } from '../../records/user'
import { PagedListController } from '../../ui/lists/PagedListController'
import { fetchBlockPage } from './api'
import { setUserBlocked } from './blocks'

/** Whom the user has blocked. Who is unblocked stays while the user sees the list, to be blocked again. */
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
