import { translate } from '../../i18n/translate'
import type { PrivacyChoice } from '../../records/enums'
import { visibilityLevelLabel } from '../../records/labels'
import { PagedListController } from '../../ui/lists/PagedListController'

/** One list of a person's works. */
export abstract class ShelfListController<T extends { id?: string }> extends PagedListController<T> {
  /** Without `visible`, public and private works. */
  constructor(readonly visible?: PrivacyChoice) {
    super()
  }
  get title() {
    return this.visible ? visibilityLevelLabel(this.visible) : translate('all')
  }
  /** How many works there are; none while the back end has not said so. */
  get count(): number | undefined {
    return this.status === 'STATUS_CONTENT' || this.status === 'STATUS_EMPTY' ? this.totalCount : undefined
  }
}
