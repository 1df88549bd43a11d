import { fetchDreamPage } from '../../images/dreams/api'
import type { DreamRecord } from '../../records/imageJobs'
import { ShelfListController } from './ShelfListController'

/** Whose dreams a list holds. */
export interface Dreamer {
  searchType: 'ME' | 'OTHER'
  userId: string | undefined
  /** Off: the list is empty, and nothing is asked of the back end. */
  canLoad: boolean
}

export class DreamListController extends ShelfListController<DreamRecord> {
  constructor(
    visible: 'YES' | 'NO' | undefined,
    private readonly dreamer: Dreamer,
  ) {
    super(visible)
  }
  protected override canLoad() {
    return this.dreamer.canLoad
  }
  protected override fetchPage(pageNumber: number) {
    const { searchType, userId } = this.dreamer
    return fetchDreamPage(pageNumber, { searchType, userId, visible: this.visible })
  }
}
