import { isNative } from './platform'

export async function setUpLine(channelId: string, redirectUrl: string) {
  if (!isNative) return
  const { SocialLogin } = await import('@capgo/capacitor-social-login')
  const line = { clientId: channelId, issuerUrl: 'https://access.line.me', redirectUrl, scope: 'openid profile' }
  await SocialLogin.initialize({ oauth2: { line } })
}
