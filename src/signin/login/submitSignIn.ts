import { when } from 'mobx'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { logAttributionEvent } from '../../phone/attribution'
import type { SignInMethod } from '../../records/enums'
import type { LoginResult, UserRecord } from '../../records/user'
import { type ApiError, type ApiResult, accountBlocked, loginExpired } from '../../service/api/result'
import { saveInvitationCodeRequired, saveInvitationCodeVerified } from '../../service/storedValues'
import { sessionService } from '../../session/SessionService'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { fetchUserOf, postLogin, restoreAccount } from '../api'
import { askToRestore } from './accountDeletion'
import type { Account } from './accounts'

/** There is no session yet, so texts about its end would make no sense here. */
function refusalText(error: ApiError) {
  if (error.code === accountBlocked) return translate('account_blocked_notice')
  return error.code === loginExpired ? translate('login_expired_notice') : error.message
}
/** The last step of every sign-in method. In the end, the user sees the next screen or an error. */
export async function submitSignIn(method: SignInMethod, account: Account) {
  showToast(await whileLoading(signIn(method, account)))
}
/** Returns an error text if it has failed. */
async function signIn(method: SignInMethod, { credential, profile }: Account): Promise<string | undefined> {
  const { data: result, error } = await postLogin(method, credential)
  if (error) return refusalText(error)
  if (result?.actionType === 'signup') logAttributionEvent('af_complete_registration', { auth_type: method }).catch(() => {})
  if (!result?.token) return translate('unknown_error')
  const { token } = result
  Object.assign(result, profile)
  if (result.active === 'FREEZE') {
    void askToRestore(result.freezeTime, async () => showToast(await whileLoading(restore(token))))
    return
  }
  const reply = await fetchUserOf(token)
  return enter(token, reply, result)
}

async function restore(token: string): Promise<string | undefined> {
  const reply = await restoreAccount(token)
  if (reply.data) showToast(translate('save_success'))
  const problem = await enter(token, reply)
  if (!problem) setTimeout(() => showToast(translate('account_restored_title')), 200)
  return problem
}

/** Opens the next screen, or returns an error text. */
async function enter(token: string, { error, data: user }: ApiResult<UserRecord | undefined>, result?: LoginResult) {
  if (error) return refusalText(error)
  if (!sessionService.signIn(token, user)) return translate('unknown_error')
  if (result) {
    saveInvitationCodeVerified(!!result.invitationCodeFilled)
    saveInvitationCodeRequired(!!result.invitationCodeRequired)
  }
  void sessionService.goToStartRoute(result)
  await when(() => nav.top?.name === sessionService.startRoute)
}
