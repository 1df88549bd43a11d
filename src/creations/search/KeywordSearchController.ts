import { observable } from 'mobx'
import { UnblockedListController } from '../../people/blocking/UnblockedListController'

/** What was found for a keyword. */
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
  /** Nothing happens when it has been searched already, unless with `force`. */
  async searchKeyword(keyword: string, { force = false } = {}) {
    if (!force && keyword === this.keyword) return
    this.keyword = keyword
    await this.startOver()
  }
}
