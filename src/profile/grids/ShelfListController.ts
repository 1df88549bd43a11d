import { translate } from '../../i18n/translate'
import { PagedListController } from '../../ui/lists/PagedListController'

const titles = { YES: 'profile_public', NO: 'profile_private' } as const

/** One list of a person's works. */
export abstract class ShelfListController<T extends { id?: string }> extends PagedListController<T> {
  protected override readonly isSteady = true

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
  /** In place, and only what the user has already seen. */
  reload = async () => {
    if (this.loaded) await this.refreshShownPages()
  }
  has = ({ id }: { id?: string }) => !!id && this.items.some((item) => item.id === id)
  /** It was deleted, or belongs elsewhere now. Pages that the user has not come to may have counted it. */
  drop(item: T) {
    if (this.has(item)) this.removeItem(item)
    else if (this.hasMore) void this.reload()
  }
}
