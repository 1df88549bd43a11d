import { observable } from 'mobx'
import type { NewestPopularSort } from '../../records/enums'
import { PagedListController } from '../../ui/lists/PagedListController'

/** What the service recommends, in an order that the user chooses. */
export abstract class RecommendListController<T> extends PagedListController<T> {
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
