import { translate } from '../../i18n/translate'
import { UnblockedListController } from '../../people/blocking/UnblockedListController'
import { CharacterRecord } from '../../records/character'
import type { CharacterCategory } from '../../records/characterParts'
import { WorldBookRecord } from '../../records/worldBook'
import type { HeldRecord } from '../../service/heldRecords'
import { sessionService } from '../../session/SessionService'

function isOwn(record: HeldRecord) {
  const { currentUser } = sessionService
  const author = record instanceof CharacterRecord ? record.userId : record instanceof WorldBookRecord ? record.creator.id : undefined
  return !!author && author === currentUser?.id
}

/** The public creations of one category, or of all. */
export abstract class CategoryListController<T, F extends string = string> extends UnblockedListController<T> {
  constructor(
    readonly category?: CharacterCategory,
    /** The filter that the user has chosen for all lists on the page. */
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
  /** Changes by other people than the author cannot add a creation to a category. */
  override changed(record: HeldRecord) {
    if (isOwn(record)) void this.reread()
    else super.changed(record)
  }
}
