import { observable } from 'mobx'
import { AppController } from '../../app/AppController'
import { sessionService } from '../../app/SessionService'
import type { UserRecord } from '../../records/user'

/** All image sheets of a user, those that expire and those that do not. */
export const photoPaperTotal = (user: UserRecord | undefined) => user?.photoPaper?.total ?? 0

/** Follows the balances of whoever is signed in. */
export abstract class UserBalanceController extends AppController {
  @observable accessor pointsBalance = 0

  override onInit() {
    this.react(
      () => sessionService.currentUser,
      (user) => this.onUserChanged(user),
    )
  }
  protected onUserChanged(user: UserRecord | undefined) {
    this.pointsBalance = user?.balance ?? 0
  }
}

/**
 * Behind the screens that spend image sheets. They never write the balance: after a change they call
 * `refreshCurrentUser`. A controller of another line shows `photoPaperTotal(sessionService.currentUser)`.
 */
export abstract class PhotoPaperSpendController extends UserBalanceController {
  @observable accessor photoPaperBalance = 0

  override onInit() {
    super.onInit()
    this.photoPaperBalance = photoPaperTotal(sessionService.currentUser)
  }
  protected override onUserChanged(user: UserRecord | undefined) {
    super.onUserChanged(user)
    this.photoPaperBalance = photoPaperTotal(user)
  }
}
