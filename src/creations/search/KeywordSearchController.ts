import { observable } from 'mobx'
import { UnblockedListController } from '../../people/blocking/UnblockedListController'

/** The results of a search. */
export abstract class KeywordSearchController<T> extends UnblockedListController<T> {
  @observable accessor keyword = ''

  constructor() {
    super()
    // Shows an empty page rather than a loading sign, because nothing was searched yet.
    this.status = 'STATUS_CONTENT'
  }
  protected override canLoad() {
    return this.keyword !== ''
  }
  /** Does nothing if the keyword was already searched, unless with `force`. */
  async searchKeyword(keyword: string, { force = false } = {}) {
    if (!force && keyword === this.keyword) return
    this.keyword = keyword
    await this.startOver()
  }
}
