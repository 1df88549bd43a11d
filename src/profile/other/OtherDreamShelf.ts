import { openDreamDetail } from '../../images/openers'
import type { DreamRecord } from '../../records/imageJobs'
import { type Dreamer, DreamListController } from '../grids/DreamListController'
import { ShelfController } from '../grids/ShelfController'
import type { Visited } from './OtherCreationShelf'

/** What somebody else has dreamt and published. */
export class OtherDreamShelf extends ShelfController<DreamListController> {
  constructor(private readonly visited: Visited) {
    super()
  }
  protected override makeLists() {
    const { visited } = this
    const dreamer: Dreamer = {
      searchType: 'OTHER',
      get userId() {
        return visited.id
      },
      get canLoad() {
        return !!visited.id && !visited.isHidden
      },
    }
    return [new DreamListController('PUBLIC', dreamer)]
  }
  openDream = (dream: DreamRecord, tag: string) => openDreamDetail({ dream, tag })
}
