import '../app/openers'
import './openers'
import { nav } from '../kit/navigator'
import { register } from '../kit/registry'

nav.addRoutes({
  '/launch': {
    load: () => import('./launch/LaunchPage'),
    bind: (_, { LaunchController }) => register(new LaunchController()),
    transition: 'none',
  },
  '/login': {
    load: () => import('./login/LoginPage'),
    bind: (args, { LoginController }) => register(new LoginController(args)),
    transition: 'fade',
  },
  '/user-info-improve': {
    load: () => import('./userInfo/UserInfoImprovePage'),
    bind: (signIn, { UserInfoImproveController }) => register(new UserInfoImproveController(signIn)),
  },
})
