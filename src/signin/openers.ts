import { sessionService } from '../app/SessionService'
import { nav } from '../kit/navigator'
import type { WorldBookRecord } from '../records/worldBook'

export interface WorldPreferenceDetailArgs {
  worlds: readonly WorldBookRecord[]
  /** The world that was tapped. */
  initialIndex: number
}

declare module '../kit/navigator' {
  interface Routes {
    '/launch': { arguments: undefined }
    '/welcome': { arguments: undefined }
    '/world-preference': { arguments: undefined }
    '/world-preference-detail': { arguments: WorldPreferenceDetailArgs }
  }
}

/** In front of what only a signed-in user may do. The action is not remembered over the sign-in. */
export function runIfLoggedIn(action: () => void) {
  if (sessionService.hasUserId) action()
  else void nav.replaceAllRoutes('/login')
}

/** Where somebody new goes once they have said who they are. */
export const openFirstSteps = () => nav.replaceAllRoutes('/welcome')
