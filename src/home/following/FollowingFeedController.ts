import { observableRef } from 'mobx'
import { currentLocale } from '../../i18n/translate'
import type { UserRecord } from '../../records/user'
import type { ApiResult } from '../../service/api/result'
import { AppController } from '../../session/AppController'
import { sessionService } from '../../session/SessionService'
import { showToast } from '../../ui/feedback/toast'
import { TabController } from '../../ui/panels/TabController'
import { fetchFeedUserList } from './api'
import { FeedListController } from './FeedListController'

/** What the people whom the user follows have published lately. */
export class FollowingFeedController extends AppController {
  /** Those who have something new; none while the back end has not said so. */
  @observableRef accessor people: readonly UserRecord[] | undefined
  /** Serves all lists; none after a failure, so that whatever loads next asks again. */
  private asked?: Promise<ApiResult<unknown>>
  private readonly authors = async (): Promise<ApiResult<readonly string[]>> => {
    this.asked ??= this.loadPeople()
    const { error } = await this.asked
    return error && !this.people ? { error } : { data: (this.people ?? []).map(({ id = '' }) => id) }
  }
  readonly lists = (['WORLD_BOOK', 'NORMAL', 'SANDBOX'] as const).map((kind) => new FeedListController(kind, this.authors))
  readonly tabs = new TabController(this.lists.length, (_, index) => void this.lists[index]?.loadOnce())

  override onInit() {
    for (const list of this.lists) list.start()
    this.asked = this.loadPeople()
    const follow = () => {
      void sessionService.refreshCurrentUser()
      void this.reload()
    }
    this.react(currentLocale, () => void this.reload())
    this.onEvent('followOperations', follow)
    this.onEvent('unblockOperations', follow)
    this.onEvent('blockOperations', ({ userInfo }) => {
      this.people = this.people?.filter(({ id }) => id !== userInfo.id)
      follow()
    })
  }
  override onClose() {
    for (const list of this.lists) list.close()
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
    } else this.people = reply.data
    return reply
  }
  private loadAll(load: (list: FeedListController) => Promise<void>) {
    this.asked = this.loadPeople()
    return Promise.all([this.asked, ...this.lists.map(load)])
  }
  /** For what was changed elsewhere: no list loses its place. */
  private reload = () => this.loadAll((list) => list.reload())
  /** The list in sight begins anew. */
  refresh = () => this.loadAll((list) => (list === this.currentList ? list.refreshFirstPage() : list.reload()))
  loadMore = () => this.currentList?.loadNextPage()
}
