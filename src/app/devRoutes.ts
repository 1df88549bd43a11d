import { type LinkQuery, nav, pagesOf } from '../kit/navigator'
import { register } from '../kit/registry'
import { startLogo } from '../signin/launch/StartLogoOverlay'

// For development, tests and measurements: some pages that users never see, and a way to open any route by its address.

declare module '../kit/navigator' {
  interface Routes {
    '/kit': { arguments: unknown }
    '/trials': { arguments: unknown }
    '/kit-bench': { arguments: unknown }
    '/image-bench': { arguments: unknown }
    '/chat-bench': { arguments: unknown }
    '/form-sample': { arguments: unknown }
  }
}
const asItIs = (query: LinkQuery) => query
const devPages = pagesOf({
  '/trials': {
    load: () => import('./TrialPage'),
    bind: (_, { TrialController }) => register(new TrialController()),
  },
  '/kit': { load: () => import('../ui/kitPage/KitPage') },
  '/kit-bench': { load: () => import('../ui/lists/bench/ListBenchPage'), fromLink: asItIs },
  '/image-bench': { load: () => import('../ui/pictures/bench/ImageBenchPage'), fromLink: asItIs },
  '/chat-bench': { load: () => import('../chat/characterChat/bench/ChatBenchPage'), fromLink: asItIs },
  '/form-sample': {
    load: () => import('../images/forms/FormSamplePage'),
    bind: (_, { FormSampleController }) => register(new FormSampleController()),
  },
})

export type DevRoute = keyof typeof devPages
nav.addRoutes(devPages)

/** "#/activity?id=3" opens that page above the start route. */
export function openAddressedRoute() {
  const { pathname, searchParams } = new URL(location.hash.slice(1) || '/', location.origin)
  if (pathname === '/') return
  startLogo.shown = false
  void nav.openLink(pathname, Object.fromEntries(searchParams))
}
