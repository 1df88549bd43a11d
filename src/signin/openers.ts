import { nav } from '../kit/navigator'
import type { LoginResult } from '../records/user'
import type { WorldBookRecord } from '../records/worldBook'

export interface StartArguments {
  show_deletion_prompt: boolean
}
export interface WorldPreferenceDetailArgs {
  worlds: readonly WorldBookRecord[]
  /** The world that was tapped. */
  initialIndex: number
}

declare module '../kit/navigator' {
  interface Routes {
    '/launch': { arguments: undefined }
    '/login': { arguments: StartArguments | undefined }
    '/user-info-improve': { arguments: LoginResult | undefined }
    '/welcome': { arguments: undefined }
    '/world-preference': { arguments: undefined }
    '/world-preference-detail': { arguments: WorldPreferenceDetailArgs }
  }
}

/** Where somebody new goes once they have said who they are. */
export const openFirstSteps = () => nav.replaceAllRoutes('/welcome')
