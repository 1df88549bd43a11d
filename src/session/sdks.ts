import { setAttributionCustomerUserId, setUpAttribution } from '../phone/attribution'
import { setUpLine } from '../phone/line'
import { setUpWeChat } from '../phone/wechat'
import { appConfig } from '../service/config'
import { settings } from '../service/settings'
import { configureLoadingOverlay, whileLoading } from '../ui/feedback/loadingOverlay'
import { sessionService } from './SessionService'

/** Called with a link that has opened the app. Set by the feature that resolves links. */
export const deepLinks = { open: (_link: string) => {} }

/**
 * Sets up the SDKs for signing in and for attribution, once in each run. If one fails, the others still start. Google's
 * needs no set-up here, because the native project has its options.
 */
export async function initThirdPartySdks() {
  if (appConfig.sdksInitialised) return
  appConfig.sdksInitialised = true
  sessionService.onSessionStart = (userId) => void setAttributionCustomerUserId(userId).catch(() => {})
  configureLoadingOverlay()
  const { attributionKey, appStoreId, wechatAppId, lineChannelId, universalLink } = settings
  await Promise.allSettled([
    setUpAttribution({ key: attributionKey, appId: appStoreId, onDeepLink: (link) => deepLinks.open(link) }),
    appConfig.isOverseas ? setUpLine(lineChannelId) : setUpWeChat(wechatAppId, universalLink),
  ])
}
/** In Chinese app markets, no SDK may start before the user has agreed to the privacy terms. Who is signed in has done so. */
export const mayInitSdksAtStart = () => appConfig.releaseChannel !== 'ANDROID_MARKET_CN' || sessionService.isSignedIn

/** Called when the user agrees to the privacy terms. */
export async function initSdksAfterConsent() {
  if (appConfig.releaseChannel !== 'ANDROID_MARKET_CN' || appConfig.sdksInitialised) return
  await whileLoading(initThirdPartySdks())
}
