import type { UserRelation } from '../../records/user'
import { subscribeAppEvent } from '../../service/events'
import { PagedListController } from '../../ui/lists/PagedListController'
import { fetchBlockPage } from './api'
import { setUserBlocked } from './blocks'

/** Whom the user has blocked. Who is unblocked stays in the list, to be blocked again, until it is loaded anew. */
export class BlockListController extends PagedListController<UserRelation> {
  protected override readonly isSteady = true

  override onInit() {
    void this.loadOnce()
    this.own(subscribeAppEvent('userInfoChanged', ({ userInfo }) => this.mark(userInfo.id, userInfo.blockState === 'BLOCK')))
    this.own(subscribeAppEvent('blockOperations', ({ userInfo }) => this.mark(userInfo.id, true)))
    this.own(subscribeAppEvent('unblockOperations', ({ userInfo }) => this.mark(userInfo.id, false)))
  }
  protected override fetchPage(pageNumber: number) {
    return fetchBlockPage(pageNumber)
  }
  protected override idOf({ user }: UserRelation) {
    return user?.id ?? ''
  }
  private mark(id: string | undefined, isBlocked: boolean) {
    const row = id && this.items.find(({ user }) => user?.id === id)
    if (row) row.isBlocked = isBlocked
  }
  toggle = async ({ user, isBlocked }: UserRelation) => {
    if (user) await setUserBlocked(user, !isBlocked)
  }
}
