import type { PersonGender } from '../records/enums'
import { UserRecord } from '../records/user'
import { apiPut } from '../service/api/ApiService'
import { optionalRecordOf } from '../service/api/envelope'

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
/** Sends what is given, and yields the whole user if the back end tells. The caller decides what becomes of it. */
export const updateUserProfile = (changes: ProfileChanges) => apiPut('/v1/user', optionalRecordOf(UserRecord), { ...changes })
