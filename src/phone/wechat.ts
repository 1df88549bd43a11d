import { isNative } from './platform'

const plugin = () => import('@capgo/capacitor-wechat')

export async function setUpWeChat(appId: string, universalLink: string) {
  if (isNative) await (await plugin()).CapacitorWechat.initialize({ appId, universalLink })
}
export async function isWeChatInstalled(): Promise<boolean> {
  return isNative && (await (await plugin()).CapacitorWechat.isInstalled()).installed
}
