import { nav } from '../../kit/navigator'
import type { WorldBookRecord } from '../../records/worldBook'
import { mapData } from '../../service/api/result'
import { PagedListController } from '../../ui/lists/PagedListController'
import { fetchFirstWorlds } from '../api'

/** The few worlds among which somebody new chooses. */
export class WorldPreferenceController extends PagedListController<WorldBookRecord> {
  override onInit() {
    void this.loadOnce()
  }
  protected fetchPage() {
    return mapData(fetchFirstWorlds(), ({ list }) => ({ list: list.filter(({ mode }) => mode === 'COC') }))
  }
  openWorldPreferenceDetail = (world: WorldBookRecord) =>
    void nav.openRoute('/world-preference-detail', { worlds: [...this.items], initialIndex: this.items.indexOf(world) })
}
