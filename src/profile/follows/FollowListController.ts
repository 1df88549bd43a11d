import type { FollowListType, FollowRowState } from '../../records/enums'
import { type FollowEntry, UserRecord } from '../../records/user'
import type { HeldRecord } from '../../service/heldRecords'
import { PagedListController } from '../../ui/lists/PagedListController'
import { fetchFollowPage } from './api'

/** What the button of a row in the user's own lists says; those who follow each other need none to find each other. */
export function followRowStateOf({ user, mutualFollow }: FollowEntry, type: FollowListType): FollowRowState | undefined {
  if (type === 'MUTUAL') return
  if (type === 'FOLLOWEES') return user.following ? 'FOLLOW_BACKED' : 'FOLLOW_BACK'
  if (!user.following) return 'FOLLOW'
  return mutualFollow ? 'MUTUAL' : 'FOLLOWED'
}

/** One of the three lists of a person's follows. */
export class FollowListController extends PagedListController<FollowEntry> {
  constructor(
    readonly type: FollowListType,
    /** Whose list it is, unless it is the signed-in user's own. */
    private readonly ownerId: string | undefined,
  ) {
    super()
  }
  protected override fetchPage(pageNumber: number) {
    return fetchFollowPage(pageNumber, this.type, this.ownerId)
  }
  protected override idOf({ user }: FollowEntry) {
    return user.id ?? ''
  }
  protected override belongs(record: HeldRecord) {
    return record instanceof UserRecord && record.blockState === 'BLOCK' ? false : undefined
  }
}
