import { AppController } from '../../session/AppController'
import { sessionService } from '../../session/SessionService'

export const companyTime = 1600
export const nameTime = 2800

/** The long splash: who made it, what it is called, and on to the start. */
export class LaunchController extends AppController {
  override onReady() {
    this.after(companyTime + nameTime, () => void sessionService.goToStartRoute())
  }
}
