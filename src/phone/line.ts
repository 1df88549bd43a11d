import type { ServiceAccount } from './googleAccount'
import { readPackageInfo } from './lifecycle'
import { isNative, platform } from './platform'

const plugin = () => import('@capgo/capacitor-social-login')
const providerId = 'line'
const line = { provider: 'oauth2', providerId } as const

/** Signs out of the plugin, which would otherwise keep the user's tokens and sign in the next user with them. */
const forgetAccount = async () => (await plugin()).SocialLogin.logout(line)

/** The address at which LINE returns to the app. With a web address, only a server that has LINE's secret could finish the sign-in. */
const wayBack = async () => `line3rdp.${(await readPackageInfo()).id}://authorize/`

export async function setUpLine(channelId: string) {
  if (!isNative) return
  const options = {
    clientId: channelId,
    authorizationBaseUrl: 'https://access.line.me/oauth2/v2.1/authorize',
    accessTokenEndpoint: 'https://api.line.me/oauth2/v2.1/token',
    // The same as in LINE's own SDK. Such tokens can be checked with a public key.
    additionalTokenParameters: { id_token_key_type: 'JWK' },
    resourceUrl: 'https://api.line.me/v2/profile',
    redirectUrl: await wayBack(),
    scope: 'openid profile',
    // On other phones, the plugin opens the phone's own browser by itself.
    androidUseCustomTabs: true,
  }
  await (await plugin()).SocialLogin.initialize({ oauth2: { [providerId]: options } })
  // There may be tokens of a sign-in during which the app ended.
  await forgetAccount()
}

let hasAppFailed = false
/** Whether the LINE app may handle the sign-in. Not on iPhones, where the sign-in happens in a private window. */
const mayTakeOver = () => platform === 'android' && !hasAppFailed

async function login() {
  const { SocialLogin } = await plugin()
  const additionalParameters = mayTakeOver() ? undefined : { disable_auto_login: 'true' }
  return SocialLogin.login({ provider: 'oauth2', options: { providerId, scopes: ['profile', 'openid'], additionalParameters } })
}
/**
 * If the LINE app fails, it returns with an answer that belongs to another request, and would do so each time. So the
 * browser is used from then on.
 */
async function loginWithoutApp(error: unknown) {
  if (!mayTakeOver() || !/state mismatch/i.test((error as Error).message)) throw error
  hasAppFailed = true
  return login()
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined)

/** Returns nothing if the user cancelled. */
export async function askLineAccount(): Promise<ServiceAccount | undefined> {
  try {
    const { result } = await login().catch(loginWithoutApp)
    forgetAccount().catch(() => {})
    const { displayName, pictureUrl } = result.resourceData ?? {}
    return { idToken: result.idToken ?? undefined, profile: { nickname: textOf(displayName), avatar: textOf(pictureUrl) } }
  } catch (error) {
    if ((error as { code?: string }).code === 'USER_CANCELLED') return
    throw error
  }
}
