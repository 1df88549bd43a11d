import { nav } from '../kit/navigator'
import type { Banner } from '../records/discovery'

declare module '../kit/navigator' {
  interface Routes {
    '/activity': { arguments: { id: string } }
    '/scan-code': { arguments: undefined }
    '/qq-group-qr-code': { arguments: undefined }
    '/invitation': { arguments: undefined }
  }
}

/** The back end provides the links. One that leads nowhere opens the service's home page. */
export function openBannerLink({ name, routePath, routeArguments }: Banner) {
  return nav.openLink(routePath, { ...routeArguments, ...(name?.trim() && { title: name }) })
}

export const openInvitationPage = () => nav.openRoute('/invitation')
