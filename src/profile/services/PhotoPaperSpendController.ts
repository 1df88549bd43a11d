import { AppController } from '../../app/AppController'
import { sessionService } from '../../app/SessionService'
import type { UserRecord } from '../../records/user'

/** All image sheets of a user, those that expire and those that do not. */
export const photoPaperTotal = (user: UserRecord | undefined) => user?.photoPaper?.total ?? 0

/** Behind the screens that spend image sheets. After a change of the balance they call `refreshCurrentUser`. */
export abstract class PhotoPaperSpendController extends AppController {
  get photoPaperBalance() {
    return photoPaperTotal(sessionService.currentUser)
  }
}
