import { nav } from '../../kit/navigator'
import type { WebDocKind } from '../../records/enums'

/** A document of the service, or any web page with or without a title. */
type WebPageArgument = WebDocKind | { url: string; title?: string } | (string & {})

declare module '../../kit/navigator' {
  interface Routes {
    '/web': { arguments: WebPageArgument | undefined }
  }
}

/** Shows a document of the service, or a web page, inside the app. */
export const openWebPage = (argument: WebPageArgument) => nav.openRoute('/web', argument)
