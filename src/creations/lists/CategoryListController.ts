import { translate } from '../../i18n/translate'
import type { CharacterCategory } from '../../records/characterParts'
import { subscribeAppEvent } from '../../service/events'
import { PagedListController } from '../../ui/lists/PagedListController'

/** The public creations of one category, or of all. */
export abstract class CategoryListController<T, F extends string = string> extends PagedListController<T> {
  protected override readonly isSteady = true

  constructor(
    readonly category?: CharacterCategory,
    /** What the user narrows all lists of the same index by. */
    private readonly chosenFilter: () => F | 'all' = () => 'all',
  ) {
    super()
  }
  get title() {
    return this.category ? (this.category.name ?? '') : translate('all')
  }
  protected get filter() {
    const filter = this.chosenFilter()
    return filter === 'all' ? undefined : (filter as Exclude<F, 'all'>)
  }
  override onInit() {
    this.react(this.chosenFilter, () => this.loaded && this.startOver())
  }
  protected follow: typeof subscribeAppEvent = (type, handle) => this.own(subscribeAppEvent(type, handle))
  /** In one step and in place: the user may be far down. */
  protected reloadIfLoaded = () => {
    if (this.loaded) void this.refreshShownPages()
  }
}
