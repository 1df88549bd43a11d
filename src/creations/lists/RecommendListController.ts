import { observable } from 'mobx'
import { UnblockedListController } from '../../people/blocking/UnblockedListController'
import type { NewestPopularSort } from '../../records/enums'

/** What the service recommends, in an order that the user chooses. */
export abstract class RecommendListController<T> extends UnblockedListController<T> {
  @observable accessor sort: NewestPopularSort = 'newest'

  override onInit() {
    void this.loadOnce()
  }
  setSort = (sort: NewestPopularSort) => {
    if (sort === this.sort) return
    this.sort = sort
    void this.startOver()
  }
}
