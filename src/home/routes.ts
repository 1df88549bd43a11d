import { notByLink, pagesOf } from '../kit/navigator'
import { isRegistered, register } from '../kit/registry'

const loadMain = () => import('./main/MainPage')
// Most users are signed in when they return, so the main page is loaded while the app still reads its settings and texts.
loadMain().catch(() => {})

export const homePages = pagesOf({
  '/main': {
    load: loadMain,
    // The feed's controller comes first, because its request is the one that the user is waiting for.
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
    fromLink: notByLink,
    bind: (user, { UserRecommendationController }) => register(new UserRecommendationController(user)),
  },
  '/creation-center-entrance': {
    load: () => import('./creationCenter/CreationCenterPage'),
    bind: (_args, { CreationCenterController, CreationContentController }) => {
      register(new CreationCenterController())
      register(new CreationContentController())
    },
    transition: 'up',
  },
  '/creation-center-content': {
    load: () => import('./creationCenter/CreationContentPage'),
    bind: (_args, { CreationContentController }) => register(new CreationContentController()),
  },
})
