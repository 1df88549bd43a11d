import type { UserRelation } from '../../records/user'
import { PagedListController } from '../../ui/lists/PagedListController'
import { fetchBlockPage } from './api'
import { setUserBlocked } from './blocks'

/** Whom the user has blocked. Who is unblocked stays in the list, to be blocked again, until it is loaded anew. */
export class BlockListController extends PagedListController<UserRelation> {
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
