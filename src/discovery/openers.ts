import { nav } from '../kit/navigator'
import type { CharacterRecord } from '../records/character'
import type { Banner } from '../records/discovery'
import type { UserRecord } from '../records/user'
import type { WorldBookRecord } from '../records/worldBook'
import type { ShareInfo } from './share/shareInfo'

declare module '../kit/navigator' {
  interface Routes {
    '/browse': { arguments: undefined }
    '/discovery': { arguments: undefined }
    '/share': { arguments: ShareInfo }
    /** With a first query, which is not run yet. */
    '/search': { arguments: string | undefined }
    '/activity': { arguments: { id: string } }
    '/user-recommendation': { arguments: UserRecord }
    '/block_list_management': { arguments: undefined }
    '/profile_appeal': { arguments: CharacterRecord | WorldBookRecord }
    '/scan-code': { arguments: undefined }
    '/qq-group-qr-code': { arguments: undefined }
    '/invitation': { arguments: undefined }
  }
}

/** Links are given by the back end; one that leads nowhere opens the service's home page. */
export function openBannerLink({ name, routePath, routeArguments }: Banner) {
  return nav.openNamed(routePath, { ...routeArguments, ...(name?.trim() && { title: name }) })
}

export const openInvitationPage = () => nav.openRoute('/invitation')

/** Resolves when the page is closed, whether or not an appeal was sent; lists of creations then load anew. */
export const openAppeal = (creation: CharacterRecord | WorldBookRecord) => nav.openRoute('/profile_appeal', creation)
