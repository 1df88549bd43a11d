import { notByLink, pagesOf } from '../kit/navigator'
import { register } from '../kit/registry'

export const signInPages = pagesOf({
  '/launch': {
    load: () => import('./launch/LaunchPage'),
    bind: (_, { LaunchController }) => register(new LaunchController()),
    transition: 'none',
  },
  '/login': {
    load: () => import('./login/LoginPage'),
    fromLink: notByLink,
    bind: (args, { LoginController }) => register(new LoginController(args)),
    transition: 'fade',
  },
  '/user-info-improve': {
    load: () => import('./userInfo/UserInfoImprovePage'),
    fromLink: notByLink,
    bind: (signIn, { UserInfoImproveController }) => register(new UserInfoImproveController(signIn)),
  },
  '/welcome': {
    load: () => import('./welcome/WelcomePage'),
    bind: (_, { WelcomeController }) => register(new WelcomeController()),
  },
  '/world-preference': {
    load: () => import('./worldPreference/WorldPreferencePage'),
    bind: (_, { WorldPreferenceController }) => register(new WorldPreferenceController()),
  },
  '/world-preference-detail': {
    load: () => import('./worldPreference/WorldPreferenceDetailPage'),
    fromLink: notByLink,
    bind: (args, { WorldPreferenceDetailController }) => register(new WorldPreferenceDetailController(args)),
  },
})
