import { observableRef } from 'mobx'
import type { UserRecord } from '../../records/user'
import type { ApiResult } from '../../service/api/result'
import { holdRecords } from '../../service/heldRecords'
import { AppController } from '../../session/AppController'
import { sessionService } from '../../session/SessionService'
import { showToast } from '../../ui/feedback/toast'
import { TabController } from '../../ui/panels/TabController'
import { fetchFeedUserList } from './api'
import { FeedListController } from './FeedListController'

/** Where nothing was found, there may be something of the new people. */
const followPeople = (list: FeedListController) => void (list.isSeen && list.status === 'STATUS_EMPTY' ? list.startOver() : list.reread())

/** What the people whom the user follows have published lately. */
export class FollowingFeedController extends AppController {
  @observableRef private accessor listed: readonly UserRecord[] | undefined
  /** The request that all lists share. It is removed after a failure, so that the next list to load asks again. */
  private asked?: Promise<ApiResult<unknown>>
  private readonly authors = async (): Promise<ApiResult<readonly string[]>> => {
    this.asked ??= this.loadPeople()
    const { error } = await this.asked
    return error && !this.people ? { error } : { data: (this.people ?? []).map(({ id = '' }) => id) }
  }
  readonly lists = (['WORLD_BOOK', 'NORMAL', 'SANDBOX'] as const).map((kind) => this.child(new FeedListController(kind, this.authors)))
  readonly tabs = new TabController(this.lists.length, (_, index) => void this.lists[index]?.loadOnce())

  override onInit() {
    this.asked = this.loadPeople()
    holdRecords(this, {
      held: () => this.people,
      reread: () => {
        this.asked = this.loadPeople()
        void sessionService.refreshCurrentUser()
      },
      rereadAfter: ['followOperations', 'blockOperations', 'unblockOperations'],
    })
    this.react(
      () => this.people?.map(({ id }) => id).join(' '),
      (_, before) => before !== undefined && this.lists.forEach(followPeople),
    )
  }

  /** People who have published something new. Unknown until the back end has answered. */
  get people() {
    return this.listed?.filter(({ blockState }) => blockState !== 'BLOCK')
  }
  get currentList() {
    return this.lists[this.tabs.index]
  }
  get followsNobody() {
    return !this.people?.length && !sessionService.currentUser?.summary.followerCount
  }

  private async loadPeople() {
    const turn = this.latest('people')
    const reply = await fetchFeedUserList()
    if (!turn.current) return reply
    if (reply.error) {
      this.asked = undefined
      showToast(reply.error.message)
    } else this.listed = reply.data
    return reply
  }
  /** The list on screen starts again from the top. The others keep their place. */
  refresh = () => {
    this.asked = this.loadPeople()
    return Promise.all([this.asked, ...this.lists.map((list) => (list === this.currentList ? list.refreshFirstPage() : list.reread()))])
  }
  loadMore = () => this.currentList?.loadNextPage()
}
