import { fetchDreamPage } from '../../images/dreams/api'
import type { PrivacyChoice } from '../../records/enums'
import { DreamRecord } from '../../records/imageJobs'
import type { HeldRecord } from '../../service/heldRecords'
import { ShelfListController } from './ShelfListController'

/** Whose dreams a list holds. */
export interface Dreamer {
  searchType: 'ME' | 'OTHER'
  userId: string | undefined
  /** Off: the list is empty, and nothing is asked of the back end. */
  canLoad: boolean
}

export class DreamListController extends ShelfListController<DreamRecord> {
  // Of a character's dreams only one is the background of its chat.
  override readonly rereadAfter = ['addDream', 'chatBGChanged'] as const

  constructor(
    visible: PrivacyChoice | undefined,
    private readonly dreamer: Dreamer,
  ) {
    super(visible)
  }
  protected override canLoad() {
    return this.dreamer.canLoad
  }
  protected override belongs(record: HeldRecord) {
    if (!(record instanceof DreamRecord) || record.userId !== this.dreamer.userId || !record.visible) return
    return !this.visible || record.visible === this.visible
  }
  protected override fetchPage(pageNumber: number) {
    const { searchType, userId } = this.dreamer
    return fetchDreamPage(pageNumber, { searchType, userId, visible: this.visible })
  }
}
