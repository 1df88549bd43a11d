import { nav } from '../kit/navigator'
import type { Banner } from '../records/discovery'
import type { WorldBookRecord } from '../records/worldBook'
import type { ShareInfo } from './share/shareInfo'

declare module '../kit/navigator' {
  interface Routes {
    '/browse': { arguments: undefined }
    '/creation-center-entrance': { arguments: undefined }
    '/share': { arguments: ShareInfo }
  }
}

/** `isShowChatButton`: the page offers to play. */
export const openWorldBookDetail = (worldBook: WorldBookRecord, { isShowChatButton = false } = {}) =>
  nav.openRoute('/world-book-detail', { worldBook, isShowChatButton })

/** Links are given by the back end; one that leads nowhere opens the service's home page. */
export function openBannerLink({ name, routePath, routeArguments }: Banner) {
  return nav.openNamed(routePath, { ...routeArguments, ...(name?.trim() && { title: name }) })
}
