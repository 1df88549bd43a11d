import type { FollowListType } from '../records/enums'
import type { UserRecord } from '../records/user'

declare module '../kit/navigator' {
  interface Routes {
    /** Links and banners give the id in a map. */
    '/other-profile': { arguments: UserRecord | string | { id: string } }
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
    '/profile_props': { arguments: undefined }
    '/profile_props_about': { arguments: undefined }
    '/points_system_supply_invoice': { arguments: undefined }
  }
}
