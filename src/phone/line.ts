import type { ServiceAccount } from './googleAccount'
import { readPackageInfo } from './lifecycle'
import { isNative, platform } from './platform'

const plugin = () => import('@capgo/capacitor-social-login')
const providerId = 'line'
const line = { provider: 'oauth2', providerId } as const

/** The plugin would keep the user's tokens, and let whoever comes next in with them. */
const forgetAccount = async () => (await plugin()).SocialLogin.logout(line)

/** Knows the app by its id. After an address on the web, only a server with LINE's secret could finish the sign-in. */
const wayBack = async () => `line3rdp.${(await readPackageInfo()).id}://authorize/`

export async function setUpLine(channelId: string) {
  if (!isNative) return
  const options = {
    clientId: channelId,
    authorizationBaseUrl: 'https://access.line.me/oauth2/v2.1/authorize',
    accessTokenEndpoint: 'https://api.line.me/oauth2/v2.1/token',
    // As LINE's own SDK asks, whose tokens are signed with a key that anybody can look up.
    additionalTokenParameters: { id_token_key_type: 'JWK' },
    resourceUrl: 'https://api.line.me/v2/profile',
    redirectUrl: await wayBack(),
    scope: 'openid profile',
    // Elsewhere it opens the phone's own browser by itself.
    androidUseCustomTabs: true,
  }
  await (await plugin()).SocialLogin.initialize({ oauth2: { [providerId]: options } })
  // Earlier versions left them, and so does a sign-in during which the app was ended.
  await forgetAccount()
}

let hasAppFailed = false
/** The LINE app may take the sign-in over, but not on iPhones, which sign in as in a private window. */
const mayTakeOver = () => platform === 'android' && !hasAppFailed

async function login() {
  const { SocialLogin } = await plugin()
  const additionalParameters = mayTakeOver() ? undefined : { disable_auto_login: 'true' }
  return SocialLogin.login({ provider: 'oauth2', options: { providerId, scopes: ['profile', 'openid'], additionalParameters } })
}
/** When the LINE app fails it comes back with an answer to another question, and would do so each time. */
async function loginWithoutApp(error: unknown) {
  if (!mayTakeOver() || !/state mismatch/i.test((error as Error).message)) throw error
  hasAppFailed = true
  return login()
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined)

/** None when the user thought better of it. */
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
