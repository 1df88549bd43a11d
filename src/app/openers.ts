import { nav } from '../kit/navigator'
import type { LoginResult } from '../records/user'
import type { StartArguments } from './SessionService'

declare module '../kit/navigator' {
  interface Routes {
    '/login': { arguments: StartArguments | undefined }
    '/main': { arguments: undefined }
    '/user-info-improve': { arguments: LoginResult | undefined }
  }
}

/** Closes whatever lies over the main page. */
export const backToMain = () => nav.closeRoutesUntil(({ name }) => name === '/main')
