import type { ServiceAccount } from './googleAccount'
import { isNative } from './platform'

const plugin = () => import('@capgo/capacitor-social-login')
const providerId = 'line'

export async function setUpLine(channelId: string, redirectUrl: string) {
  if (!isNative) return
  const line = {
    clientId: channelId,
    issuerUrl: 'https://access.line.me',
    resourceUrl: 'https://api.line.me/v2/profile',
    redirectUrl,
    scope: 'openid profile',
  }
  await (await plugin()).SocialLogin.initialize({ oauth2: { [providerId]: line } })
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined)

/** None when the user thought better of it. */
export async function askLineAccount(): Promise<ServiceAccount | undefined> {
  const { SocialLogin } = await plugin()
  try {
    const { result } = await SocialLogin.login({ provider: 'oauth2', options: { providerId, scopes: ['profile', 'openid'] } })
    const { displayName, pictureUrl } = result.resourceData ?? {}
    return { idToken: result.idToken ?? undefined, profile: { nickname: textOf(displayName), avatar: textOf(pictureUrl) } }
  } catch (error) {
    if ((error as { code?: string }).code === 'USER_CANCELLED') return
    throw error
  }
}
