import './openers'
import { when } from 'mobx'
import { sessionService } from '../app/SessionService'
import { deepLinks } from '../app/sdks'
import { nav } from '../kit/navigator'
import { isRegistered, register } from '../kit/registry'

const loadMain = () => import('./main/MainPage')
// Most users come back signed in: the page arrives while the app still reads its settings and texts.
loadMain().catch(() => {})

nav.addRoutes({
  '/main': {
    load: loadMain,
    // The feed asks first: it is what the user sees.
    bind: (_, { BrowseController, MainShellController }) => {
      register(new BrowseController())
      register(new MainShellController())
    },
    transition: 'none',
  },
  '/browse': {
    load: () => import('./browse/FeedPage'),
    bind: (_, { BrowseController }) => isRegistered(BrowseController) || register(new BrowseController()),
  },
  '/discovery': { load: () => import('./discover/DiscoverPage') },
  '/search': {
    load: () => import('./search/SearchPage'),
    bind: (text, { SearchController }) => register(new SearchController(text)),
    transition: 'up',
  },
  '/user-recommendation': {
    load: () => import('./following/UserRecommendationPage'),
    bind: (user, { UserRecommendationController }) => register(new UserRecommendationController(user)),
  },
  '/block_list_management': {
    load: () => import('./blocking/BlockListPage'),
    bind: (_, { BlockListController }) => register(new BlockListController()),
  },
  '/activity': {
    load: () => import('./activity/ActivityPage'),
    bind: (args, { ActivityController }) => register(new ActivityController(args)),
  },
  '/scan-code': {
    load: () => import('./codes/ScanCodePage'),
    bind: (_, { ScanCodeController }) => register(new ScanCodeController()),
  },
  '/qq-group-qr-code': { load: () => import('./codes/CommunityQrPage') },
  '/invitation': {
    load: () => import('./invitation/InvitationPage'),
    bind: (_, { InvitationController }) => register(new InvitationController()),
    transition: 'up',
  },
  '/profile_appeal': {
    load: () => import('./reports/appeal/AppealPage'),
    bind: (creation, { AppealController }) => register(new AppealController(creation)),
  },
  '/share': {
    load: () => import('./share/SharePage'),
    bind: (info, { ShareController }) => register(new ShareController(info)),
    transition: 'up',
    opaque: false,
  },
})

deepLinks.open = async (link) => {
  // A link that opens the app comes before the session has started.
  if (sessionService.hasSession) await when(() => sessionService.isSignedIn)
  const { resolveShareLink } = await import('./share/shareLinks')
  await resolveShareLink(link)
}
