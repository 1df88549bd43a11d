import { isNative } from './platform'

// Install attribution: where a user came from, and links that carry an invitation into a fresh install.

interface Options {
  key: string
  appId: string
  onDeepLink: (link: string) => void
}
const plugin = () => import('appsflyer-capacitor-plugin')
const initTimeout = 10_000
const timeout = (ms: number) => new Promise<never>((_, fail) => setTimeout(() => fail(new Error('Timed out')), ms))

export async function setUpAttribution({ key, appId, onDeepLink }: Options) {
  if (!isNative) return
  const { AppsFlyer, AFConstants } = await plugin()
  // Listens before the SDK starts, because the SDK reports the link that opened the app at once, and only once.
  await AppsFlyer.addListener(AFConstants.UDL_CALLBACK, ({ deepLink }) => {
    const link = (deepLink as { link?: unknown } | undefined)?.link
    if (typeof link === 'string') onDeepLink(link)
  })
  const options = {
    devKey: key,
    appID: appId,
    isDebug: false,
    manualStart: true,
    registerConversionListener: true,
    registerOnDeepLink: true,
  }
  try {
    console.info('Register Appsflyer result:', await Promise.race([AppsFlyer.initSDK(options), timeout(initTimeout)]))
    // Not awaited, because the SDK answers only when its server has.
    AppsFlyer.startSDK().catch((error) => console.error('AppsFlyer start SDK error:', error))
  } catch (error) {
    console.error('Register Appsflyer exception, error:', error)
  }
}
export async function setAttributionCustomerUserId(cuid: string) {
  if (isNative) await (await plugin()).AppsFlyer.setCustomerUserId({ cuid })
}
export async function logAttributionEvent(eventName: string, eventValue: Record<string, string>) {
  if (isNative) await (await plugin()).AppsFlyer.logEvent({ eventName, eventValue })
}
