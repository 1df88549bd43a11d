import type { FollowListType, FollowRowState } from '../../records/enums'
import { isYes } from '../../records/record'
import type { FollowEntry, UserRecord } from '../../records/user'
import { PagedListController } from '../../ui/lists/PagedListController'
import { fetchFollowPage } from './api'

/** What the button of a row in the user's own lists says; those who follow each other need none to find each other. */
export function followRowStateOf({ ifollowHim, mutualFollow }: FollowEntry, type: FollowListType): FollowRowState | undefined {
  if (type === 'MUTUAL') return
  if (type === 'FOLLOWEES') return isYes(ifollowHim) ? 'FOLLOW_BACKED' : 'FOLLOW_BACK'
  if (isYes(mutualFollow)) return 'MUTUAL'
  return isYes(ifollowHim) ? 'FOLLOWED' : 'FOLLOW'
}

/** What the row tells once the signed-in user follows the person, or no longer does. */
export function showFollowed(entry: FollowEntry, followed: boolean) {
  const { ifollowHim, socialCount } = entry
  if (socialCount !== undefined && isYes(ifollowHim) !== followed) entry.socialCount = Math.max(0, socialCount + (followed ? 1 : -1))
  entry.ifollowHim = followed ? 'YES' : 'NO'
  if (!followed) entry.mutualFollow = 'NO'
}

/** One of the three lists of a person's follows. */
export class FollowListController extends PagedListController<FollowEntry> {
  protected override readonly isSteady = true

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
  find(id: string | undefined) {
    return id ? this.items.find(({ user }) => user.id === id) : undefined
  }
  drop(id: string | undefined) {
    const entry = this.find(id)
    if (entry) this.removeItem(entry)
  }
  /** What the person's own page has learnt meanwhile. */
  applyUser(user: UserRecord) {
    const entry = this.find(user.id)
    if (!entry) return
    if (user.blockState === 'BLOCK') return this.removeItem(entry)
    entry.user = user
    showFollowed(entry, isYes(user.following ?? entry.ifollowHim))
    // Some records come without their counts.
    entry.socialCount = user.summary.followeeCount || entry.socialCount
  }
}
