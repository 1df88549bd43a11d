import { nav } from '../../kit/navigator'
import type { WebPageArgument } from './webAddress'

declare module '../../kit/navigator' {
  interface Routes {
    '/web': { arguments: WebPageArgument | undefined }
  }
}

/** Shows a document of the service, or a web page, inside the app. */
export const openWebPage = (argument: WebPageArgument) => nav.openRoute('/web', argument)
