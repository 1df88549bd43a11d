import './openers'
import { nav } from '../kit/navigator'
import { register } from '../kit/registry'

nav.addRoutes({
  '/other-profile': {
    load: () => import('./other/OtherProfilePage'),
    bind: (user, { OtherProfileController }) => register(new OtherProfileController(user)),
  },
  '/interactive': {
    load: () => import('./follows/FollowListsPage'),
    bind: (args, { FollowListsController }) => register(new FollowListsController(args)),
  },
  '/favorites': {
    load: () => import('./favorites/FavoritesPage'),
    bind: (_, { FavoritesController }) => register(new FavoritesController()),
  },
  '/profile_edit_user_info': { load: () => import('./edit/EditUserInfoPage') },
  '/profile_edit_user_name': {
    load: () => import('./edit/EditTextPage'),
    bind: (_, { EditTextController }) => register(new EditTextController('nickname')),
  },
  '/profile_edit_user_intro': {
    load: () => import('./edit/EditTextPage'),
    bind: (_, { EditTextController }) => register(new EditTextController('intro')),
  },
  '/profile_setting': {
    load: () => import('./settings/SettingsPage'),
    bind: (_, { SettingsController }) => register(new SettingsController()),
  },
  '/profile_user_preference_setting': {
    load: () => import('./settings/PreferencesPage'),
    bind: (_, { PreferencesController }) => register(new PreferencesController()),
  },
  '/about-us': { load: () => import('./settings/AboutPage') },
  '/font-size-setting': { load: () => import('./settings/FontSizePage') },
  '/profile_props': {
    load: () => import('./wallet/PropsPage'),
    bind: (_, { PropsController }) => register(new PropsController()),
  },
  '/profile_props_about': { load: () => import('./wallet/PropsAboutPage') },
  '/points_system_supply_invoice': {
    load: () => import('./wallet/BillListPage'),
    bind: (_, { BillListController }) => register(new BillListController()),
  },
})
