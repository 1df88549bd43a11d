import type { BillRecord } from '../records/wallet'
import { sessionService } from '../session/SessionService'
import { PagedListController } from '../ui/lists/PagedListController'
import { fetchBillPage } from './api'

/** What the user's points were spent on, and where they came from. */
export class BillListController extends PagedListController<BillRecord> {
  override onInit() {
    void this.loadOnce()
    void sessionService.refreshCurrentUser()
  }
  protected override fetchPage(pageNumber: number) {
    return fetchBillPage(pageNumber)
  }
}
