import type { CharacterMode, FollowListType, GroupSource } from '../records/enums'
import type { UserRecord } from '../records/user'

export interface GroupManagementArgs {
  source_key: GroupSource
  role_type_key?: CharacterMode
}

declare module '../kit/navigator' {
  interface Routes {
    '/other-profile': { arguments: UserRecord | string }
    '/favorites': { arguments: undefined }
    /** Without a user, or with the signed-in one, the lists are the user's own. */
    '/interactive': { arguments: { type: FollowListType; user_info?: UserRecord } }
    '/profile_edit_user_info': { arguments: undefined }
    '/profile_edit_user_name': { arguments: undefined }
    '/profile_edit_user_intro': { arguments: undefined }
    '/profile_setting': { arguments: undefined }
    '/profile_user_preference_setting': { arguments: undefined }
    '/about-us': { arguments: undefined }
    '/font-size-setting': { arguments: undefined }
    '/group_management': { arguments: GroupManagementArgs }
  }
}
