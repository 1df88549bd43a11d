import '../app/openers'
import './openers'
import { nav } from '../kit/navigator'
import { register } from '../kit/registry'

// The controllers load together with their pages: a user who is signed in needs none of them.
let launch: typeof import('./launch/LaunchPage')
let login: typeof import('./login/LoginPage')
let userInfo: typeof import('./userInfo/UserInfoImprovePage')

nav.addRoutes({
  '/launch': {
    load: async () => (launch = await import('./launch/LaunchPage')),
    bind: () => void register(new launch.LaunchController()),
    transition: 'none',
  },
  '/login': {
    load: async () => (login = await import('./login/LoginPage')),
    bind: (args) => void register(new login.LoginController(args)),
    transition: 'fade',
  },
  '/user-info-improve': {
    load: async () => (userInfo = await import('./userInfo/UserInfoImprovePage')),
    bind: (signIn) => void register(new userInfo.UserInfoImproveController(signIn)),
  },
})
