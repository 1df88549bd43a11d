import { UnblockedListController } from '../../people/blocking/UnblockedListController'
import type { FollowListType, FollowRowState } from '../../records/enums'
import type { FollowEntry } from '../../records/user'
import { fetchFollowPage } from './api'

/** What the button in a row of the user's own lists says. In the list of mutual follows there is no button. */
export function followRowStateOf({ user, mutualFollow }: FollowEntry, type: FollowListType): FollowRowState | undefined {
  if (type === 'MUTUAL') return
  if (type === 'FOLLOWEES') return user.following ? 'FOLLOW_BACKED' : 'FOLLOW_BACK'
  if (!user.following) return 'FOLLOW'
  return mutualFollow ? 'MUTUAL' : 'FOLLOWED'
}

/** One of the three lists of a person's follows. Who is no longer followed stays while the user sees it, to be followed again. */
export class FollowListController extends UnblockedListController<FollowEntry> {
  override readonly rereadUnseenAfter = ['followOperations'] as const
  constructor(
    readonly type: FollowListType,
    /** The id of the person whose list it is. Not set for the signed-in user's own. */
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
}
