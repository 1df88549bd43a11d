import { phoneLocale } from '../i18n/locale'
import { SignInMethod } from '../records/enums'
import { LoginResult, UserRecord } from '../records/user'
import { WorldBookRecord } from '../records/worldBook'
import { apiDelete, apiGet, apiPath, apiPost, apiPut } from '../service/api/ApiService'
import { noData, optionalRecordOf, pageOf } from '../service/api/envelope'
import { appConfig } from '../service/config'
import { tellRead } from '../service/heldRecords'

/** It is nobody's, because whoever signs in has no session yet, and what users have changed is forgotten when they log out. */
const keeping = (isKept: boolean) => ({ change: { of: 'account', sets: { isKept }, userId: '' } })
/**
 * `account` is the user's whole credential. After a deletion whose reply was lost, this waits until that has been carried out:
 * only then does the reply say so, and the account can be restored.
 */
export const postLogin = (method: SignInMethod, account: string) => {
  const login = {
    accType: SignInMethod[method],
    account,
    platform: 'ANDROID',
    country: phoneLocale().region ?? 'US',
    channel: appConfig.releaseChannel,
  }
  return apiPost('/v1/login', optionalRecordOf(LoginResult), login, keeping(true))
}
/** The user to whom the token belongs. */
export const fetchUserOf = (token: string) => apiGet('/v1/user', optionalRecordOf(UserRecord), undefined, { token })

/** The account is deleted after a week, unless its owner comes back. The back end checks the name. */
export const deleteAccount = (name: string) => apiDelete(apiPath`/v1/account/${name}`, noData, undefined, keeping(false))
/** Restores an account that is about to be deleted. Without a token, it is that of the session. */
export const restoreAccount = (token?: string) =>
  apiPut('/v1/account/restore', optionalRecordOf(UserRecord), undefined, { token, ...keeping(true) })

export const fetchInvitationVerification = (code: string) => apiGet(apiPath`/v1/invitation/verify/${code}`, noData)

/** The worlds that are offered to new users. Several steps show them, and follow what is read here. */
export async function fetchFirstWorlds() {
  const reply = await apiGet('/v1/world/recommend', pageOf(WorldBookRecord), { pageNum: '1', pageSize: '4', aiRoleType: 'COC' })
  reply.data?.list.forEach(tellRead)
  return reply
}
