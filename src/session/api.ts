import type { PersonGender } from '../records/enums'
import { UserRecord } from '../records/user'
import { apiPut } from '../service/api/ApiService'
import { wholeRecordOf } from '../service/api/envelope'

/** What users may change of themselves. */
export interface ProfileChanges {
  nickname?: string
  gender?: PersonGender
  /** The address of an uploaded picture. */
  avatar?: string
  intro?: string
  preferredGender?: string
  preferredCategoryIds?: string[]
  aiRolePreferredIds?: string[]
  chatModel?: string
}
/** Sends the given changes. The reply has the whole user, or nothing. The caller decides what to do with it. */
export const updateUserProfile = (changes: ProfileChanges) => apiPut('/v1/user', wholeRecordOf(UserRecord), { ...changes })
