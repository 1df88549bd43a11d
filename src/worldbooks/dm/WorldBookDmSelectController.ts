import { observableRef } from 'mobx'
import { nav } from '../../kit/navigator'
import type { RulesetMode } from '../../records/enums'
import type { WorldBookDm } from '../../records/worldBook'
import { PagedListController } from '../../ui/lists/PagedListController'
import type { DmSelectArgs } from '../openers'
import { fetchDmPage } from './api'

/** The choice of a world's game master. The current one stays chosen even if the catalogue no longer has them. */
export class WorldBookDmSelectController extends PagedListController<WorldBookDm> {
  @observableRef accessor selected: WorldBookDm | undefined
  readonly mode: RulesetMode

  constructor({ mode, dm }: DmSelectArgs) {
    super()
    this.mode = mode
    this.selected = dm
  }
  override onInit() {
    void this.loadOnce()
  }
  protected override fetchPage(pageNumber: number) {
    return fetchDmPage(pageNumber, this.mode)
  }
  isSelected({ id }: WorldBookDm) {
    return id !== undefined && this.selected?.id === id
  }
  select = (dm: WorldBookDm) => {
    this.selected = dm
  }
  confirm = () => nav.closeRoute(this.selected)
  openDm = (dm: WorldBookDm) => nav.openRoute('/world-book-dm', dm)
}
