import { UserRecord } from '../../records/user'
import type { HeldRecord, RereadEvent } from '../../service/heldRecords'
import { PagedListController } from '../../ui/lists/PagedListController'

/** A list without those whom the user has blocked, and without what they have made. */
export abstract class UnblockedListController<T> extends PagedListController<T> {
  override readonly rereadAfter: readonly RereadEvent[] = ['unblockOperations']

  protected override belongs(record: HeldRecord) {
    return record instanceof UserRecord && record.blockState === 'BLOCK' ? false : undefined
  }
}
