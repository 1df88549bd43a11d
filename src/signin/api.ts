import { apiGet, apiPath, apiPost, apiPut } from '../app/api/ApiService'
import { noData, optionalRecordOf, recordOf } from '../app/api/envelope'
import { appConfig } from '../app/config'
import { phoneLocale } from '../i18n/locale'
import { SignInMethod } from '../records/enums'
import { LoginResult, UserRecord } from '../records/user'

/** `account` is the user's whole credential. */
export const postLogin = (method: SignInMethod, account: string) =>
  apiPost('/v1/login', optionalRecordOf(LoginResult), {
    accType: SignInMethod[method],
    account,
    platform: 'ANDROID',
    country: phoneLocale().region ?? 'US',
    channel: appConfig.releaseChannel,
  })
export const fetchCurrentUser = () => apiGet('/v1/user', recordOf(UserRecord))

/** Calls an account back that waits for its deletion. */
export const restoreAccount = () => apiPut('/v1/account/restore', recordOf(UserRecord))

export const fetchInvitationVerification = (code: string) => apiGet(apiPath`/v1/invitation/verify/${code}`, noData)
