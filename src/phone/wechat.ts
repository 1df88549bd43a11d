import { randomAlphanumeric } from '../kit/text'
import { isNative } from './platform'

const plugin = () => import('@capgo/capacitor-wechat')

export async function setUpWeChat(appId: string, universalLink: string) {
  // Without an account of its own the SDK ends the whole app.
  if (isNative && appId) await (await plugin()).CapacitorWechat.initialize({ appId, universalLink })
}
export async function isWeChatInstalled(): Promise<boolean> {
  return isNative && (await (await plugin()).CapacitorWechat.isInstalled()).installed
}

/**
 * Asks WeChat who the user is. Yields a code for the back end, or none when the user thought better of it.
 * An answer that lacks the question's own state belongs to none that this app has asked.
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
