import { phoneLocale } from '../i18n/locale'
import { SignInMethod } from '../records/enums'
import { LoginResult, UserRecord } from '../records/user'
import { WorldBookRecord } from '../records/worldBook'
import { apiDelete, apiGet, apiPath, apiPost, apiPut } from '../service/api/ApiService'
import { noData, optionalRecordOf, pageOf } from '../service/api/envelope'
import { type Change, untilInOrder } from '../service/api/inOrder'
import { appConfig } from '../service/config'
import { tellRead } from '../service/heldRecords'

/** Nobody's, for whoever signs in has no session yet, and what is a user's own is forgotten when they log out. */
const nobody = ''
const keeping = (isKept: boolean): Change => ({ of: 'account', sets: { isKept }, userId: nobody })
/**
 * `account` is the user's whole credential. A deletion whose reply was lost may still be carried out. This waits for that, for
 * only then does the reply say that the account can be restored.
 */
export async function postLogin(method: SignInMethod, account: string) {
  await untilInOrder(nobody, keeping(true))
  return apiPost('/v1/login', optionalRecordOf(LoginResult), {
    accType: SignInMethod[method],
    account,
    platform: 'ANDROID',
    country: phoneLocale().region ?? 'US',
    channel: appConfig.releaseChannel,
  })
}
/** The user to whom the token belongs. */
export const fetchUserOf = (token: string) => apiGet('/v1/user', optionalRecordOf(UserRecord), undefined, { token })

/** The account is deleted after a week, unless its owner comes back. The back end checks the name. */
export const deleteAccount = (name: string) => apiDelete(apiPath`/v1/account/${name}`, noData, undefined, { change: keeping(false) })
/** Restores an account that is about to be deleted. Without a token, it is that of the session. */
export const restoreAccount = (token?: string) =>
  apiPut('/v1/account/restore', optionalRecordOf(UserRecord), undefined, { token, change: keeping(true) })

export const fetchInvitationVerification = (code: string) => apiGet(apiPath`/v1/invitation/verify/${code}`, noData)

/** The worlds that are offered to new users. Several steps show them, and follow what is read here. */
export async function fetchFirstWorlds() {
  const reply = await apiGet('/v1/world/recommend', pageOf(WorldBookRecord), { pageNum: '1', pageSize: '4', aiRoleType: 'COC' })
  reply.data?.list.forEach(tellRead)
  return reply
}
