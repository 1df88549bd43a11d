import { translate } from '../../i18n/translate'
import type { ArgumentsOf } from '../../kit/navigator'
import { setUserFollowed } from '../../people/follows'
import type { FollowEntry, UserRecord } from '../../records/user'
import { AppController } from '../../session/AppController'
import { sessionService } from '../../session/SessionService'
import { TabController } from '../../ui/panels/TabController'
import { FollowListController, followRowStateOf } from './FollowListController'

// Beware: the back end calls the people whom somebody follows FOLLOWERS, and the people who follow them FOLLOWEES.
const types = ['MUTUAL', 'FOLLOWERS', 'FOLLOWEES'] as const

/** Whom somebody follows, who follows them, and who does both. */
export class FollowListsController extends AppController {
  /** Not set for the user's own lists. Only these have buttons. */
  readonly other: UserRecord | undefined
  readonly lists: readonly FollowListController[]
  readonly tabs = new TabController(types.length, (_, index) => void this.lists[index]?.loadOnce())

  constructor({ type, user_info: user }: ArgumentsOf<'/interactive'>) {
    super()
    this.other = user?.id && user.id !== sessionService.currentUser?.id ? user : undefined
    this.lists = types.map((type) => this.child(new FollowListController(type, this.other?.id)))
    this.tabs.reset(types.length, types.indexOf(type))
  }
  get title() {
    return (this.other ?? sessionService.currentUser)?.nickname || translate('Nuvra')
  }

  rowStateOf = (entry: FollowEntry, { type }: FollowListController) => (this.other ? undefined : followRowStateOf(entry, type))
  toggle = async (entry: FollowEntry, list: FollowListController) => {
    const state = this.rowStateOf(entry, list)
    if (!state) return
    const followed = state === 'FOLLOW' || state === 'FOLLOW_BACK'
    await setUserFollowed(entry.user, followed)
  }
}
