import { translate } from '../../i18n/translate'
import { readOrCreateDeviceId } from '../../phone/deviceIdentity'
import { askAppleAccount, askGoogleAccount, isPlayServicesError, type ServiceAccount } from '../../phone/googleAccount'
import { askLineAccount } from '../../phone/line'
import { isNative } from '../../phone/platform'
import { askWeChatForCode, isWeChatInstalled } from '../../phone/wechat'
import type { SignInMethod } from '../../records/enums'

/** The user's account at a sign-in service. */
export interface Account {
  /** Proves it to the back end. A credential: never to be shown, logged or kept. */
  credential: string
  /** The name and picture from the service, which replace what the back end has. */
  profile?: ServiceAccount['profile']
}
/** Its message is meant for the user. */
class Notice extends Error {}

const needPhone = () => {
  if (!isNative) throw new Notice(translate('login_only_on_phones'))
}
const accountOf = (asked: ServiceAccount | undefined): Account | undefined =>
  asked && { credential: asked.idToken ?? '', profile: asked.profile }

/** Each of them returns nothing if the user cancelled. */
const ask: Record<SignInMethod, () => Promise<Account | undefined>> = {
  device: async () => ({ credential: await readOrCreateDeviceId() }),
  async weChat() {
    if (!(await isWeChatInstalled())) throw new Notice(translate('no_wechat_installed_notice'))
    const code = await askWeChatForCode()
    return code ? { credential: code } : undefined
  },
  async google() {
    needPhone()
    try {
      return accountOf(await askGoogleAccount())
    } catch (error) {
      throw isPlayServicesError(error) ? new Notice(translate('login_google_play_service_error')) : error
    }
  },
  async appleId() {
    needPhone()
    return accountOf(await askAppleAccount())
  },
  async line() {
    needPhone()
    return accountOf(await askLineAccount())
  },
}

/** The user's account with the service, or the text that says why there is none. */
export async function askForAccount(method: SignInMethod): Promise<Account | string> {
  try {
    const account = await ask[method]()
    if (!account) return translate('login_cancelled')
    return account.credential ? account : translate('unknown_error')
  } catch (error) {
    return (error instanceof Error && error.message) || translate('unknown_error')
  }
}
