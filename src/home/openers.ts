import { nav } from '../kit/navigator'
import type { UserRecord } from '../records/user'

declare module '../kit/navigator' {
  interface Routes {
    '/main': { arguments: undefined }
    '/browse': { arguments: undefined }
    '/discovery': { arguments: undefined }
    /** With a keyword to begin with, for which nothing is searched yet. */
    '/search': { arguments: string | undefined }
    '/user-recommendation': { arguments: UserRecord }
    '/creation-center-entrance': { arguments: undefined }
    '/creation-center-content': { arguments: undefined }
  }
}

/** Closes whatever lies over the main page. */
export const backToMain = () => nav.closeRoutesUntil(({ name }) => name === '/main')
