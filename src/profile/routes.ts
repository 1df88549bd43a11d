import { pagesOf } from '../kit/navigator'
import { register } from '../kit/registry'
import { CharacterMode, FollowListType, GroupSource } from '../records/enums'

export const profilePages = pagesOf({
  '/other-profile': {
    load: () => import('./other/OtherProfilePage'),
    fromLink: ({ id }) => id || false,
    bind: (user, { OtherProfileController }) => register(new OtherProfileController(user)),
  },
  '/interactive': {
    load: () => import('./follows/FollowListsPage'),
    fromLink: ({ type }) => ({ type: FollowListType.find((known) => known === type) ?? 'MUTUAL' }),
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
  '/group_management': {
    load: () => import('./folders/GroupManagementPage'),
    fromLink: ({ source_key, role_type_key }) => ({
      source_key: GroupSource.find((source) => source === source_key) ?? 'WORLD_BOOK',
      role_type_key: CharacterMode.find((mode) => mode === role_type_key),
    }),
    bind: (args, { GroupManagementController }) => register(new GroupManagementController(args)),
  },
})
