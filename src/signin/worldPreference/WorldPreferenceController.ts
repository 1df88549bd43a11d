import { nav } from '../../kit/navigator'
import type { WorldBookRecord } from '../../records/worldBook'
import type { PageData } from '../../service/api/envelope'
import type { ApiResult } from '../../service/api/result'
import { PagedListController } from '../../ui/lists/PagedListController'
import { fetchFirstWorlds } from '../api'

/** The few worlds among which somebody new chooses. */
export class WorldPreferenceController extends PagedListController<WorldBookRecord> {
  override onInit() {
    void this.loadOnce()
  }
  protected async fetchPage(): Promise<ApiResult<PageData<WorldBookRecord>>> {
    const { error, data } = await fetchFirstWorlds()
    if (error) return { error }
    return { data: { list: data.list.filter(({ mode }) => mode === 'COC') } }
  }
  openWorldPreferenceDetail = (world: WorldBookRecord) =>
    void nav.openRoute('/world-preference-detail', { worlds: [...this.items], initialIndex: this.items.indexOf(world) })
}
