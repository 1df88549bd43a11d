import { randomAlphanumeric } from '../kit/text'
import { isNative } from './platform'

const plugin = () => import('@capgo/capacitor-wechat')

export async function setUpWeChat(appId: string, universalLink: string) {
  // Without an app id, the SDK crashes the whole app.
  if (isNative && appId) await (await plugin()).CapacitorWechat.initialize({ appId, universalLink })
}
export async function isWeChatInstalled(): Promise<boolean> {
  return isNative && (await (await plugin()).CapacitorWechat.isInstalled()).installed
}

/**
 * Signs in with WeChat. Returns a code for the back end, or nothing if the user cancelled. An answer without the `state` of
 * this request belongs to another one.
 */
export async function askWeChatForCode(): Promise<string | undefined> {
  const { CapacitorWechat } = await plugin()
  const asked = randomAlphanumeric(32)
  try {
    const { code, state } = await CapacitorWechat.auth({ scope: 'snsapi_userinfo', state: asked })
    if (!code || state !== asked) throw new Error()
    return code
  } catch (error) {
    // iPhones give no code for it.
    if (/cancel|denied/i.test((error as Error).message)) return
    throw error
  }
}
