import { translate } from '../../i18n/translate'
import { PagedListController } from '../../ui/lists/PagedListController'

const titles = { YES: 'profile_public', NO: 'profile_private' } as const

/** One list of a person's works. */
export abstract class ShelfListController<T extends { id?: string }> extends PagedListController<T> {
  /** Without `visible`, public and private works. */
  constructor(readonly visible?: 'YES' | 'NO') {
    super()
  }
  get title() {
    return translate(this.visible ? titles[this.visible] : 'all')
  }
  /** How many works there are; none while the back end has not said so. */
  get count(): number | undefined {
    return this.status === 'STATUS_CONTENT' || this.status === 'STATUS_EMPTY' ? this.totalCount : undefined
  }
}
